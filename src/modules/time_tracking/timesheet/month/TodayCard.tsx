/*
 * Shows the card for today, with a running duration and a press that opens a day. The first open
 * shift among today's shifts decides the title, the day that opens and the colour of the dot. The
 * duration is left out where the missing clock-out setting is enabled, and that same setting lets
 * a forgotten shift open today instead of its own day.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useInterval } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { minutesToText } from '@/core/text'
import { type EmployeesSettingCollection, ShiftModel } from '@/data/stores/attendance'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { useClockInBreakConfigurations } from '../../records/breakConfigurations'
import { getBreakName } from '../../records/shifts'
import { getBaseScreenParams, useClockIn, useOvertimeRequest } from '../../records/timesheet'
import { Dot } from '../../components/rows'
import { exceedsEstimate } from '../day/exceedsEstimate'
import { EntryCard } from './EntryCard'
import { useOpenDay } from './useOpenDay'

const COUNTS_EVERY = 6000

/** All of today's work, or the break that is running. */
const getDurationText = (shifts: readonly ShiftModel[], openShift: ShiftModel | undefined) =>
  minutesToText(
    openShift && !openShift.workable ? openShift.duration : ShiftModel.totalWorkedDuration(shifts),
    true,
  )

interface TodayDurationProps {
  shifts: readonly ShiftModel[]
  openShift: ShiftModel | undefined
}

const TodayDuration = observer(function TodayDuration({ shifts, openShift }: TodayDurationProps) {
  // The value is never read; the state is there to cause a render. React skips the update when the
  // text equals the last one, so a tick that changes nothing on the screen costs little.
  const [, setText] = useState('')
  useInterval(() => setText(getDurationText(shifts, openShift)), COUNTS_EVERY)
  return (
    <View style={styles.duration}>
      <TextComponent tabular color="grey800">
        {getDurationText(shifts, openShift)}
      </TextComponent>
      {openShift && <Dot blinking color={openShift.workable ? 'green500' : 'yellow500'} />}
    </View>
  )
})

function useTitle(openShift: ShiftModel | undefined): string {
  const { t } = useTranslation()
  const { hasPaidBreaksFF, todayBreaks, allBreaks, selectedBreak } = useClockInBreakConfigurations()
  // Returns after both hooks, so that they run in the same order whether or not a break is open.
  if (!openShift || openShift.workable) return t('screens.clock_in.today')
  // Where no kinds of break are kept, it has no name of its own.
  const name = hasPaidBreaksFF && getBreakName(todayBreaks, allBreaks, selectedBreak, openShift)
  // An empty name falls through to the general title too, as does the false that a disabled flag
  // leaves behind.
  return name || t('screens.clock_in.break_time')
}

/** That of the running shift, which may have begun yesterday evening; today when that was only forgotten. */
function useDayOf(openShift: ShiftModel | undefined, employeesSettings: EmployeesSettingCollection) {
  const { overtimeRequests } = useOvertimeRequest()
  const today = DateTime.now()
  if (!openShift) return today
  // A shift begun at 22:00 yesterday and still open at 02:00 opens yesterday, unless the setting
  // is enabled and its duration exceeds the estimate.
  const day = openShift.referenceDate
  const isForgotten =
    employeesSettings.hasMissingClockOutEnabled() &&
    exceedsEstimate(
      { day, period: openShift.period, employeesSettings, overtimeRequests },
      openShift.duration,
    )
  return isForgotten ? today : day
}

interface TodayCardProps {
  employeesSettings: EmployeesSettingCollection
}

/** Today stands apart from the days that are over: it still grows. */
export const TodayCard = observer(function TodayCard({ employeesSettings }: TodayCardProps) {
  const openDay = useOpenDay()
  const { shiftsForToday } = useClockIn()
  const openShift = shiftsForToday.find(({ isOpen }) => isOpen)
  const day = useDayOf(openShift, employeesSettings)
  // useTitle is a hook although it is called within the markup, so it must not be moved into a
  // condition.
  return (
    <EntryCard
      icon="clock-in"
      title={useTitle(openShift)}
      onPress={() => openDay({ ...getBaseScreenParams(day), isTodayShift: true })}
    >
      {!employeesSettings.hasMissingClockOutEnabled() && (
        <TodayDuration shifts={shiftsForToday} openShift={openShift} />
      )}
    </EntryCard>
  )
})

const styles = StyleSheet.create({
  duration: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
})
