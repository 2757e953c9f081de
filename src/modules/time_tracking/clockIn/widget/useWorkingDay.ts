import { DateTime } from 'luxon'

import { useTimeTrackingFeatureAvailability } from '@/data/availability'
import { ShiftModel } from '@/data/stores/attendance'

import { filterShiftsByDate } from '../../records/shifts'
import type { ClockInWidgetData } from './useData'

/** The day that the widget is about: that of the running shift, else today. */
export function useWorkingDay(data: ClockInWidgetData, isForgotten: boolean) {
  const { openShift, todayShifts, scheduleDistribution, hasEditTimesheetAuthorization } = data
  const hasEditRequests = useTimeTrackingFeatureAvailability('time_tracking_edit_timesheet_authorization')

  const now = DateTime.now()
  const shifts = ShiftModel.sortShifts(filterShiftsByDate(todayShifts, openShift?.referenceDate ?? now))
  const tracked = scheduleDistribution?.tracked ?? 0
  const running = openShift?.duration ?? 0
  const isClockedIn = openShift?.workable === true && !isForgotten
  const isOnBreak = openShift?.workable === false

  return {
    isClockedIn,
    isOnBreak,
    /** Of a break, how long it has lasted; of a day, all that was worked. */
    workedMinutes: isClockedIn ? tracked + running : isOnBreak ? running : tracked,
    shifts:
      hasEditRequests && hasEditTimesheetAuthorization
        ? shifts.filter(shift => shift.get('day') === now.day || shift.id === openShift?.id)
        : shifts,
  }
}
