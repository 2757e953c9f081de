/*
 * Gives screens the lists and the running shift of a timesheet. Inside the provider they get one
 * made for that mount, and the value changes with its shifts; elsewhere useClockIn falls back to
 * one shared timesheet, whose lists work but whose derived shifts stay empty.
 */
import { observer } from 'mobx-react-lite'
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react'

import { useDebounce } from '@/core/hooks'
import { createSingleton } from '@/core/state'
import type { ShiftModel } from '@/data/stores/attendance'

import { Timesheet } from './Timesheet'

interface ClockInValue extends Pick<
  Timesheet,
  'todayShifts' | 'selectedPeriodShifts' | 'projectOptions' | 'subprojectOptions'
> {
  shiftsForToday: readonly ShiftModel[]
  openShift: ShiftModel | null
  /** Whether a position is being looked for. It stays true for a moment, so that the screen doesn't flicker. */
  retrievingLocation: boolean
  setRetrievingLocation: (isRetrieving: boolean) => unknown
}

const ClockInContext = createContext<ClockInValue | undefined>(undefined)

/** The screens that lie over the tabs share this one, for as long as the app runs. */
const timesheetOverTabs = createSingleton(Timesheet, { emptiedAtLogout: true })
const noShifts: readonly ShiftModel[] = []

/**
 * Leaves out the computed shifts: they have to be read while an observer renders, or a change
 * would not reach the screens.
 */
const valueOf = ({ todayShifts, selectedPeriodShifts, projectOptions, subprojectOptions }: Timesheet) => ({
  todayShifts,
  selectedPeriodShifts,
  projectOptions,
  subprojectOptions,
})

/**
 * Built once, so that screens without a provider get the same object at each render.
 */
let valueOverTabs: ClockInValue | undefined
const getValueOverTabs = () =>
  (valueOverTabs ??= {
    ...valueOf(timesheetOverTabs()),
    shiftsForToday: noShifts,
    openShift: null,
    retrievingLocation: false,
    setRetrievingLocation: () => true,
  })

export const useClockIn = (): ClockInValue => useContext(ClockInContext) ?? getValueOverTabs()

export const ClockInProvider = observer(function ClockInProvider({ children }: PropsWithChildren) {
  const [timesheet] = useState(() => new Timesheet())
  const { shiftsForToday, openShift } = timesheet

  const [isRetrieving, setRetrievingLocation] = useState(false)
  // True passes at once, false only after 500 ms: a search that ends after 100 ms still shows for
  // 600.
  const retrievingLocation = useDebounce({ value: isRetrieving, delay: 500, notDelayIf: true })

  const value = useMemo(
    () => ({
      ...valueOf(timesheet),
      shiftsForToday,
      openShift,
      retrievingLocation,
      setRetrievingLocation,
    }),
    [timesheet, shiftsForToday, openShift, retrievingLocation],
  )
  return <ClockInContext value={value}>{children}</ClockInContext>
})
