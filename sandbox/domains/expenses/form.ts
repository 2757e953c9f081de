import { isRecord, isUploadedFile, type Fields } from '../../core/fields'
import { DETAILS } from './records'

/** These are no texts; whatever else a form brings is one. */
const NUMBERS = new Set([
  'amount',
  'base_amount',
  'budget_id',
  'calculated_mileage',
  'destination_latitude',
  'destination_longitude',
  'exchange_rate',
  'mileage',
  'origin_latitude',
  'origin_longitude',
  'percentage',
  'project_worker_id',
  'reimbursable_amount',
  'subproject_id',
  'vat_amount',
])

/**
 * A body with files is a form, and in a form everything is text: numbers and booleans become such again, and an empty part
 * says that there is nothing. A list that was emptied has one empty entry.
 */
function read(name: string, value: unknown): unknown {
  if (value === '') return null
  if (Array.isArray(value)) return value.filter(item => item !== '').map(item => read(name, item))
  if (isRecord(value))
    return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, read(key, inner)]))
  if (name === 'effective_on' && typeof value === 'string') return value.slice(0, 10) // a day, however it was sent
  if (name === 'round_trip') return value === true || value === 'true'
  return NUMBERS.has(name) && typeof value === 'string' ? Number(value) : value
}

/** What the expense's form has sent, field by field. */
export const readDetails = (body: Fields) =>
  Object.fromEntries(
    DETAILS.filter(name => body.has(name)).map(name => [name, read(name, body.values[name])]),
  )

export const readFiles = (body: Fields) => ({
  added: (body.list('files') ?? []).filter(isUploadedFile),
  removed: body.numbers('files_id_to_remove') ?? [],
})
