import { getComplaint } from '@/data/http'
import { TYPES, type LeaveUnit } from '@/data/stores/timeoff'

import { isLeaveFormErrors, isRequestError, type LeaveField, type LeaveFormErrors } from './leaveErrors'

const fieldsOfUnit: Record<LeaveUnit, readonly LeaveField[]> = {
  [TYPES.days]: [],
  [TYPES.halfDay]: ['half_day'],
  [TYPES.hours]: ['start_time', 'hours_amount'],
}

interface FailureToTell {
  /** For the fields themselves; they replace those of the last refusal. */
  errors?: LeaveFormErrors
  /** For a toast. A failure without words leaves them to the form. */
  message?: string
  needsToast: boolean
}

/** Where a failure is told: below the fields that it is about, and in a toast what no field on screen would show. */
export function describeFailure(failure: unknown, unit: LeaveUnit): FailureToTell {
  if (isRequestError(failure)) return { message: [failure.messages].flat().join(' '), needsToast: true }
  if (!isLeaveFormErrors(failure)) return { message: getComplaint(failure), needsToast: true }

  const shown: readonly string[] = ['leave_type_id', 'start_on', 'finish_on', ...fieldsOfUnit[unit]]
  const hidden = Object.entries(failure).filter(([field]) => !shown.includes(field))
  return {
    errors: failure,
    message: getComplaint(Object.fromEntries(hidden)),
    needsToast: hidden.length > 0,
  }
}
