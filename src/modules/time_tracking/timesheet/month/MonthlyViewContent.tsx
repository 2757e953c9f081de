/*
 * Stacks the parts of a month: its totals, today's card, the way to the requests and the list of
 * days. What the employee may do is worked out here from the period and the settings, and handed
 * down to the parts that depend on it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { can, Verbs } from '@/data/rights'
import type { CalendarCollection, EmployeesSettingCollection, PeriodModel } from '@/data/stores/attendance'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { Stats } from '../Stats'
import type { InconsistencyMap } from '../../records/inconsistencies'
import { PeriodDaysList } from './PeriodDaysList'
import { RequestsEntryCard } from './RequestsEntryCard'
import { TodayCard } from './TodayCard'

interface MonthlyViewContentProps {
  period: PeriodModel | undefined
  calendar: CalendarCollection
  showToday: boolean
  inconsistencies: InconsistencyMap
  employeesSettings: EmployeesSettingCollection
}

/** What the month comes to, what is going on, and each day that is over. */
export const MonthlyViewContent = observer(function MonthlyViewContent({
  period,
  calendar,
  showToday,
  inconsistencies,
  employeesSettings,
}: MonthlyViewContentProps) {
  // Asked once for the whole period, so each day that is opened from the list gets the same
  // answer.
  const canEditShifts = can(Verbs.editPeriod, period)
  // Either of the two is enough to show the card of requests, which is handed both.
  const hasOvertimeAuthorization = employeesSettings.hasOvertimeAuthorization()
  const hasEditTimesheetAuthorization = employeesSettings.hasEditTimesheetAuthorization()
  // Without a period only the totals are left out: the list is still drawn, as it has the message
  // for that case. A total that the period lacks is shown as 0.
  return (
    <View style={styles.content}>
      {period && (
        <Stats
          workedMinutes={period.get('worked_minutes') ?? 0}
          balanceMinutes={period.get('balance_minutes') ?? 0}
        />
      )}
      {showToday && <TodayCard employeesSettings={employeesSettings} />}
      {(hasOvertimeAuthorization || hasEditTimesheetAuthorization) && (
        <RequestsEntryCard {...{ hasOvertimeAuthorization, hasEditTimesheetAuthorization }} />
      )}
      <PeriodDaysList {...{ period, calendar, canEditShifts, inconsistencies }} />
    </View>
  )
})

/**
 * The column has to fill the screen, or the list's message for a missing period would have no
 * height to be centred in.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1, gap: dimensions.s16 } })
