import { DateTime } from 'luxon'

import { type OpenShiftModel, ShiftModel } from '@/data/stores/attendance'

import { entryOf, filterShiftsByDate } from '../../records/shifts'
import type { ClockInWidgetData } from './useData'

/** What has just begun has its row at once: the buttons below would move when the day's record follows. */
function withRunning(shifts: ShiftModel[], running: OpenShiftModel | undefined): ShiftModel[] {
  if (!running || shifts.some(({ id }) => id === running.id)) return shifts
  return [...shifts, new ShiftModel(entryOf(running))]
}

/** The day that the widget is about: that of the running shift, or today if there is none or it seems forgotten. */
export function useWorkingDay(data: ClockInWidgetData, isForgotten: boolean) {
  const { openShift, todayShifts, workedMinutes } = data
  const running = isForgotten ? undefined : openShift
  const day = running?.referenceDate ?? DateTime.now()
  const runningMinutes = openShift?.duration ?? 0
  const isClockedIn = openShift?.workable === true && !isForgotten
  const isOnBreak = openShift?.workable === false

  return {
    isClockedIn,
    isOnBreak,
    /** Of a break, how long it has lasted; of a day, all that was worked. */
    workedMinutes: isClockedIn ? workedMinutes + runningMinutes : isOnBreak ? runningMinutes : workedMinutes,
    shifts: withRunning(ShiftModel.sortShifts(filterShiftsByDate(todayShifts, day)), running),
  }
}
