import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { hasFeature } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { useEffectEvent } from '@/platform/useEffectEvent'

import {
  type BreakConfiguration,
  type DayBreakConfiguration,
  getBreaksRangeDates,
  useGetAttendanceBreakConfigurationsRange,
  useGetBreakConfigurations,
} from './queries'

interface BreakConfigurations {
  /** What may be taken today; nothing where no kinds are laid down for the day. */
  todayBreaks: readonly DayBreakConfiguration[] | undefined
  /** Asks for them. There is nothing to ask for once they are known. */
  askTodayBreaks: (() => Promise<readonly DayBreakConfiguration[] | undefined>) | undefined
  allBreaks: readonly BreakConfiguration[]
  /** This month's, by date. */
  attendanceBreaks: ReadonlyMap<string, readonly DayBreakConfiguration[]>
  hasPaidBreaksFF: boolean
  openBreaksModal: boolean
  setOpenBreaksModal: (isOpen: boolean) => void
  /** The kind that was chosen for the next break. */
  selectedBreak: DayBreakConfiguration | undefined
  setSelectedBreak: (configuration: DayBreakConfiguration | undefined) => void
  /** A break of the chosen kind is to start now. The button that starts it switches this off again. */
  breakStartToggle: boolean
  setBreakStartToggle: (isDue: boolean) => void
}

const BreakConfigurationsContext = createContext<BreakConfigurations>({
  todayBreaks: [],
  askTodayBreaks: undefined,
  allBreaks: [],
  attendanceBreaks: new Map(),
  hasPaidBreaksFF: false,
  openBreaksModal: false,
  setOpenBreaksModal: () => {},
  selectedBreak: undefined,
  setSelectedBreak: () => {},
  breakStartToggle: false,
  setBreakStartToggle: () => {},
})

export const useClockInBreakConfigurations = () => useContext(BreakConfigurationsContext)

interface ProviderProps {
  /** Nobody is signed in far enough yet. */
  skipQueries?: boolean
}

/** The kinds of break that there are, for the whole signed-in app, and the choice of one. */
export const ClockInBreakConfigurationsProvider = observer(function ClockInBreakConfigurationsProvider({
  skipQueries = false,
  children,
}: PropsWithChildren<ProviderProps>) {
  const [openBreaksModal, setOpenBreaksModal] = useState(false)
  const [selectedBreak, setSelectedBreak] = useState<DayBreakConfiguration>()
  const [breakStartToggle, setBreakStartToggle] = useState(false)

  // Taken anew at every render: after midnight another day counts, and sometimes another month.
  const now = DateTime.now()
  const today = dateToBackendString(now)
  const policyId = skipQueries ? undefined : employeeStore().current?.get('attendance_employees_policy_id')
  const { breakConfigurationsRange: attendanceBreaks, ...question } =
    useGetAttendanceBreakConfigurationsRange({
      ...getBreaksRangeDates(now.month, now.year),
      attendanceEmployeesPolicyId: policyId,
      skip: skipQueries,
    })
  const areBreaksUnknown = question.loading || question.isLost
  const askTodayBreaks = useEffectEvent(async () => (await question.ask()).get(today))
  const { breakConfigurations: allBreaks } = useGetBreakConfigurations({ skip: skipQueries })
  const hasPaidBreaksFF = hasFeature('time_tracking_paid_breaks')

  const value = useMemo(
    () => ({
      todayBreaks: attendanceBreaks.get(today),
      askTodayBreaks: areBreaksUnknown ? askTodayBreaks : undefined,
      allBreaks,
      attendanceBreaks,
      hasPaidBreaksFF,
      openBreaksModal,
      setOpenBreaksModal,
      selectedBreak,
      setSelectedBreak,
      breakStartToggle,
      setBreakStartToggle,
    }),
    [
      today,
      allBreaks,
      attendanceBreaks,
      areBreaksUnknown,
      hasPaidBreaksFF,
      openBreaksModal,
      selectedBreak,
      breakStartToggle,
    ],
  )
  return <BreakConfigurationsContext value={value}>{children}</BreakConfigurationsContext>
})
