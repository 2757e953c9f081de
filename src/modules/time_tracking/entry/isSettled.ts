import { ShiftModel } from '@/data/stores/attendance'

import type { Inconsistency } from '../records/inconsistencies'

type Finding = Pick<Inconsistency, 'inconsistencyType' | 'attendanceShiftId' | 'metadata'>

/**
 * Whether the day's entries, as the platform has them, no longer show what it found wrong. An end that the platform
 * wrote itself settles nothing until somebody has given the true one.
 */
export function isSettled(
  { inconsistencyType, attendanceShiftId, metadata }: Finding,
  shifts: readonly ShiftModel[],
  endedShiftId?: number,
): boolean {
  const work = shifts.filter(({ workable }) => workable)
  const breaks = shifts.filter(({ workable }) => !workable)
  const requiredBreak = metadata?.requiredBreakMinutes ?? 0
  switch (inconsistencyType) {
    case 'missing_clock_in':
      return work.length > 0
    case 'missing_clock_out':
      return (attendanceShiftId ? shifts.filter(({ id }) => id === attendanceShiftId) : work).every(
        shift => !shift.isOpen && (shift.id === endedShiftId || !shift.get('automatic_clock_out')),
      )
    case 'missing_break_time':
      return (
        (requiredBreak > 0 && ShiftModel.totalBreakDuration(shifts) >= requiredBreak) ||
        ShiftModel.totalWorkedDuration(shifts) < (metadata?.minimalWorkedMinutes ?? 0)
      )
    case 'insufficient_break_duration':
      return requiredBreak > 0 && breaks.every(({ isOpen, duration }) => isOpen || duration >= requiredBreak)
    default:
      return false
  }
}
