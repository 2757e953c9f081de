import type { Question } from '@/core/hooks'
import { useTimeTrackingFeature } from '@/data/availability'
import { can, pureCan, Verbs } from '@/data/rights'
import type { EmployeesSettingCollection, PeriodModel } from '@/data/stores/attendance'

/** Whether the blank days of a month may be filled with what was planned, and whether that could be asked. For observers. */
export function useCanAutofill(
  period: PeriodModel | undefined,
  employeesSettings: EmployeesSettingCollection,
): Question & { canAutofill: boolean } {
  const { isAvailable, hasFailed, retry } = useTimeTrackingFeature('time_tracking_autofill_timesheet')
  const isAllowed =
    pureCan(Verbs.autofillTimesheet) &&
    can(Verbs.editPeriod, period) &&
    employeesSettings.hasAutofillTimesheet() &&
    period !== undefined &&
    !period.isApproved &&
    period.isEstimationByShifts()
  return { canAutofill: isAvailable && isAllowed, hasFailed: hasFailed && isAllowed, retry }
}
