import { useTimeTrackingFeatureAvailability } from '@/data/availability'
import { can, pureCan, Verbs } from '@/data/rights'
import type { EmployeesSettingCollection, PeriodModel } from '@/data/stores/attendance'

/** Whether the blank days of a month may be filled with what was planned. For observers. */
export function useCanAutofill(
  period: PeriodModel | undefined,
  employeesSettings: EmployeesSettingCollection,
): boolean {
  const isOffered = useTimeTrackingFeatureAvailability('time_tracking_autofill_timesheet')
  return (
    isOffered &&
    pureCan(Verbs.autofillTimesheet) &&
    can(Verbs.editPeriod, period) &&
    employeesSettings.hasAutofillTimesheet() &&
    period !== undefined &&
    !period.isApproved &&
    period.isEstimationByShifts()
  )
}
