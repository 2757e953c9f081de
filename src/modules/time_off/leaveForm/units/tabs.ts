/*
 * Lists the units in the order hours, half days, days, leaving out what the type doesn't allow.
 */
import { hasFeature } from '@/data/rights'
import { TYPES, type LeaveModel, type LeaveUnit } from '@/data/stores/timeoff'

/** The units that the leave's type allows. */
export function getUnits(leave: LeaveModel): LeaveUnit[] {
  const isHourly = leave.isHourlyLeaveType
  const units: LeaveUnit[] = isHourly ? [TYPES.hours] : []
  // Asked before half days are added, so that an hourly type then offers hours alone.
  if (isHourly && hasFeature('dev_timeoff_forbid_asking_for_day_units')) return units
  if (leave.leaveType?.halfDaysUnitsEnabled) units.push(TYPES.halfDay)
  return [...units, TYPES.days]
}
