/*
 * Lays out a loaded day from top to bottom: the figures, a callout about errors and findings, then
 * the entries with their overtime reminder. It fetches nothing itself, but reads the object from
 * useDailyViewData and derives what the parts need. Figures fall back to 0 while there is no
 * period.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

import { ErrorTypes } from '../../records/breakRules'
import { getInconsistenciesCalloutCopies } from '../../records/inconsistencies'
import { useShiftManagementFeatureAvailability } from '../../records/timesheet'
import { DailyViewContent } from './DailyViewContent'
import { ErrorCallout, filterErrors } from './ErrorCallout'
import { exceedsEstimate } from './exceedsEstimate'
import { Stats } from '../Stats'
import type { useDailyViewData } from './useDailyViewData'

/** What a day comes to, what is wrong with it, and its entries. */
export const DayBody = observer(function DayBody({ data }: { data: ReturnType<typeof useDailyViewData> }) {
  // The day comes in two forms: date is the key for findings and is passed on to the entries,
  // while shiftsDay is what the period's methods take.
  const { params, date, period, errors, missingClockOutEnabled } = data
  const { shiftsDay, isTodayShift } = params
  const findings = data.inconsistencies.get(date)
  // Where people are told so, they can also give the end.
  const lacksEnd = getInconsistenciesCalloutCopies(findings).some(({ type }) => type === 'missing_clock_out')
  // Where this is available, Stats gets a balance of 0 and the period isn't asked for its own.
  const plansShifts = useShiftManagementFeatureAvailability('shift_management_management')
  // If the day lacks an end, each row counts as over the threshold, whatever its duration;
  // otherwise the estimate is consulted only with missingClockOutEnabled. Breaks that are too
  // short are counted in the full list of errors, not in what filterErrors leaves.
  return (
    <>
      <View style={styles.stats}>
        <Stats
          workedMinutes={period?.workedMinutesPerDay(shiftsDay) ?? 0}
          balanceMinutes={plansShifts ? 0 : (period?.minutesBalanceFor(shiftsDay) ?? 0)}
          isTodayView={isTodayShift}
        />
      </View>
      <ErrorCallout
        filteredErrors={filterErrors(errors)}
        inconsistencies={findings}
        numberOfBreakMinimumErrors={errors.filter(({ error }) => error === ErrorTypes.BREAK_MINIMUM).length}
      />
      <DailyViewContent
        day={date}
        shifts={data.rows}
        editRequests={data.editRequests}
        inconsistencies={data.inconsistencies}
        openShiftId={data.openShiftId}
        overtimeRequests={data.overtimeRequests}
        employeeId={data.employeeId}
        missingClockOutEnabled={missingClockOutEnabled}
        workedMinutesNotApproved={period?.workedMinutesNotApprovedPerDay(shiftsDay) ?? 0}
        hasOvertimeAuthorization={data.hasOvertimeAuthorization}
        hasEditTimesheetAuthorization={data.hasEditTimesheetAuthorization}
        exceedsEstimatedThreshold={duration =>
          lacksEnd || (missingClockOutEnabled && exceedsEstimate(data, duration))
        }
      />
    </>
  )
})

/**
 * The parts stand in a fragment, which can't set a gap, so the figures bring their own distance.
 */
const styles = StyleSheet.create({ stats: { marginBottom: dimensions.s16 } })
