/** What the platform may find wrong with a leave, by field. */
export const LEAVE_FORM_ERRORS = [
  'start_on',
  'start_time',
  'finish_time',
  'hours_amount',
  'half_day',
  'leave_type_id',
  'finish_on',
] as const

export type LeaveField = (typeof LEAVE_FORM_ERRORS)[number]
export type LeaveFormErrors = Partial<Record<LeaveField, string[]>>

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null

/** A refusal that is about the leave as a whole. */
export const isRequestError = (value: unknown): value is { messages: string | string[] } =>
  isObject(value) && 'messages' in value && Boolean(value.messages)

export const isLeaveFormErrors = (value: unknown): value is LeaveFormErrors =>
  isObject(value) && LEAVE_FORM_ERRORS.some(field => Object.hasOwn(value, field))
