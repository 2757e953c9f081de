import { getCurrentEmployeeId } from '@/data/context'
import { isWorkLocationType, type ShiftModel } from '@/data/stores/attendance'

import type { RequestType } from '../records/editRequests'
import { useCreateEditTimesheetRequest } from '../records/editRequests'

/** Asks a manager to do to the timesheet what the form says. Tells whether they have been asked. */
export function useShiftRequest(shift: ShiftModel) {
  const { createEditRequest } = useCreateEditTimesheetRequest()

  const createEditRequestForShift = async (requestType: RequestType): Promise<boolean> => {
    const entry = shift.toJS()
    const employeeId = entry.employee_id ?? getCurrentEmployeeId()
    if (!employeeId) return false
    return createEditRequest(shift, {
      attendanceShiftId: entry.id,
      clockIn: entry.clock_in,
      clockOut: entry.clock_out,
      date: entry.date,
      employeeId,
      observations: entry.observations,
      reason: '',
      requestType,
      workable: entry.workable,
      ...(entry.workable
        ? { locationType: isWorkLocationType(entry.location_type) ? entry.location_type : null }
        : { timeSettingsBreakConfigurationId: entry.time_settings_break_configuration_id }),
    })
  }
  return { createEditRequestForShift }
}
