import { useState } from 'react'

import { getCurrentEmployeeId } from '@/data/context'
import { isWorkLocationType, type ShiftModel } from '@/data/stores/attendance'

import {
  EditRequestModel,
  REQUEST_TYPE,
  type RequestType,
  useEditRequestMutations,
} from '../records/editRequests'

/** What is "clock_in" in an entry is "clockIn" in a request. */
const toRequestName = (name: PropertyKey) =>
  String(name).replace(/_\w/g, ([, letter = '']) => letter.toUpperCase())

/** Asks a manager to do to the timesheet what the form says. Tells whether they have been asked. */
export function useShiftRequest(shift: ShiftModel) {
  const [request] = useState(() => new EditRequestModel())
  const { saveEditRequest } = useEditRequestMutations()

  const createEditRequestForShift = async (requestType: RequestType): Promise<boolean> => {
    const isDeletion = requestType === REQUEST_TYPE.deleteShift
    // What was typed before somebody thought better of it is nobody's wish any more.
    const entry = isDeletion ? shift.committedAttributes : shift.toJS()
    const employeeId = entry.employee_id ?? getCurrentEmployeeId()
    if (!employeeId) return false
    const wish = {
      attendanceShiftId: entry.id,
      clockIn: entry.clock_in,
      clockOut: entry.clock_out,
      date: entry.date,
      employeeId,
      observations: entry.observations,
      reason: '',
      requestType,
      workable: entry.workable,
      locationType: isWorkLocationType(entry.location_type) ? entry.location_type : null,
      timeSettingsBreakConfigurationId: entry.time_settings_break_configuration_id,
    }
    request.set(wish)
    request.touched.clear()
    request.touched.add(isDeletion ? Object.keys(wish) : [...shift.touched.peek().keys()].map(toRequestName))
    return saveEditRequest(request)
  }
  return { createEditRequestForShift }
}
