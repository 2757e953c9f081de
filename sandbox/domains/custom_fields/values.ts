/*
 * Checks, converts, finds and stores the values of custom fields, going by the field_type of the
 * definition. Text that readText cannot turn into an amount, a truth value or a choice comes out
 * in a form that complainAbout refuses, so conversion itself reports no errors.
 */
import type { CustomFieldValue, ModelRefs } from '@/modules/custom_fields'
import type { Call } from '../../core/domain'
import { customFields, type Definition } from './state'

const LONGEST_TEXT = 200

/** What is wrong with a value, in the words of the platform. */
export function complainAbout(
  { field_type, choice_options }: Definition,
  value: unknown,
): string | undefined {
  // NaN and the infinities are numbers to typeof, hence the second test.
  const isAmount = typeof value === 'number' && Number.isFinite(value)
  // Null and the empty string stand for an emptied field and pass for every type.
  if (value === null || value === '') return undefined
  switch (field_type) {
    case 'text':
      if (typeof value !== 'string') return 'is no text'
      return value.length > LONGEST_TEXT ? 'is too long' : undefined
    case 'long_text':
      return typeof value === 'string' ? undefined : 'is no text'
    case 'date':
      return /^\d{4}-\d\d-\d\d$/.test(String(value)) ? undefined : 'is no day'
    case 'checkbox':
      return typeof value === 'boolean' ? undefined : 'is neither true nor false'
    case 'cents':
      return Number.isInteger(value) ? undefined : 'must be in whole hundredths'
    case 'money':
      return isAmount ? undefined : 'is no amount'
    case 'single_choice':
      return choice_options?.some(option => option.value === value) ? undefined : 'is no choice'
    default:
      return undefined
  }
}

/** A value as it comes with another record's change: always text, and amounts in units. */
export function readText({ field_type, choice_options }: Definition, text: string | null): CustomFieldValue {
  if (text === null || text === '') return null
  switch (field_type) {
    case 'cents':
      // "12.5" becomes 1250. Rounding removes the floating-point error: 1.15 * 100 is slightly
      // below 115. Text that is no number gives NaN, which is no integer and so draws a complaint.
      return Math.round(Number(text) * 100)
    case 'money':
      return Number(text)
    case 'checkbox':
      return text === 'true' || (text === 'false' ? false : text)
    case 'single_choice':
      return choice_options?.find(({ value }) => String(value) === text)?.value ?? text
    default:
      return text
  }
}

export const valuesOf = (call: Call, modelRef: string | undefined, id: number | undefined) =>
  customFields(call).values.filter(value => value.model_ref === modelRef && value.instance_id === id)

export function storeValue(
  call: Call,
  { field_id }: Definition,
  model_ref: ModelRefs,
  instance_id: number,
  value: CustomFieldValue,
) {
  const known = valuesOf(call, model_ref, instance_id).find(candidate => candidate.field_id === field_id)
  // Keeps one value for each field and record; a change leaves the row's id as it was.
  return known
    ? Object.assign(known, { value })
    : customFields(call).values.add({ field_id, value, model_ref, instance_id })
}
