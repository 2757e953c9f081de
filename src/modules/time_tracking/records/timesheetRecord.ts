import type { ShiftModel } from '@/data/stores/attendance'

import { EditRequestModel } from './editRequests'

/** What the fields edit: a timesheet entry, or the request to change one. */
export type TimesheetRecord = ShiftModel | EditRequestModel

export const isEditRequest = (record: TimesheetRecord): record is EditRequestModel =>
  record instanceof EditRequestModel

/** Tells a form that something was changed; it never hears that it was changed back. */
export type MarkChanged = (isChanged: true) => void
