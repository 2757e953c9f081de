import { DateTime } from 'luxon'

import { ShiftModel } from '@/data/stores/attendance'

import { filterShiftsByDate } from '../../records/shifts'
import type { ClockInWidgetData } from './useData'

/** The day that the widget is about: that of the running shift, else today. A forgotten shift that was put aside is no longer today's. */
export function useWorkingDay(data: ClockInWidgetData, isForgotten: boolean) {
  const { openShift, todayShifts, scheduleDistribution } = data
  const running = isForgotten ? undefined : openShift
  const day = running?.referenceDate ?? DateTime.now()
  const tracked = (scheduleDistribution?.tracked ?? 0) + data.endedMinutes
  const runningMinutes = openShift?.duration ?? 0
  const isClockedIn = openShift?.workable === true && !isForgotten
  const isOnBreak = openShift?.workable === false

  return {
    isClockedIn,
    isOnBreak,
    /** Of a break, how long it has lasted; of a day, all that was worked. */
    workedMinutes: isClockedIn ? tracked + runningMinutes : isOnBreak ? runningMinutes : tracked,
    shifts: ShiftModel.sortShifts(filterShiftsByDate(todayShifts, day)),
  }
}
