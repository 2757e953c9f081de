import type { DateTime } from 'luxon'

import type {
  EmployeesSettingCollection,
  OvertimeRequestCollection,
  PeriodModel,
} from '@/data/stores/attendance'

interface Day {
  day: DateTime
  period: PeriodModel | undefined
  employeesSettings: EmployeesSettingCollection
  overtimeRequests: OvertimeRequestCollection
}

/**
 * Whether so many minutes more would make the day longer than it was meant to be, overtime included that was
 * approved. A shift that has run for so long was probably forgotten.
 */
export function exceedsEstimate({ day, period, employeesSettings, overtimeRequests }: Day, duration = 0) {
  if (!duration) return false
  const overtime = overtimeRequests.findByDate(day.startOf('day').toISO() ?? '')
  const allowance =
    (period?.estimatedMinutesPerDay(day.day) ?? 0) +
    (employeesSettings.at(0)?.forgotToleranceMinutes ?? 0) +
    (overtime?.isApproved ? overtime.minutes : 0)
  return (period?.trackedMinutesPerDay(day.day) ?? 0) + duration > allowance
}
