import { getCurrentEmployeeId } from '@/data/context'
import { isWorkLocationType, type ShiftModel } from '@/data/stores/attendance'

import { REQUEST_TYPE, type RequestType, useCreateEditTimesheetRequest } from '../records/editRequests'

/** Asks a manager to do to the timesheet what the form says. Tells whether they have been asked. */
export function useShiftRequest(shift: ShiftModel) {
  const { createEditRequest } = useCreateEditTimesheetRequest()

  const createEditRequestForShift = async (requestType: RequestType): Promise<boolean> => {
    // What was typed before somebody thought better of it is nobody's wish any more.
    const entry = requestType === REQUEST_TYPE.deleteShift ? shift.committedAttributes : shift.toJS()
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
