import { createSingleton } from '@/core/state'
import { requireSuccess } from '@/data/http'

import type { CustomFieldValueAttributes, CustomFieldValueModel } from './values'

/** New values that were sent, until the platform has them for certain, by record and field. */
class SentValues {
  readonly byField = new Map<string, CustomFieldValueModel>()

  reset() {
    this.byField.clear()
  }
}

const sentValues = createSingleton(SentValues, { emptiedAtLogout: true })

/**
 * Saves what was filled in for a field, and brings the record that was sent. A record has one value for each field, but forms
 * build theirs anew: the one that was sent before goes out again, as it knows what may have become of it.
 */
export async function sendValue(
  record: CustomFieldValueModel,
  attributes: Partial<CustomFieldValueAttributes>,
  options?: Parameters<CustomFieldValueModel['save']>[1],
): Promise<CustomFieldValueModel> {
  const { byField } = sentValues()
  const field = `${record.url()} ${record.get('field_id')}`
  const sent = (record.isNew && byField.get(field)) || record
  if (record.isNew) byField.set(field, sent)
  requireSuccess(await sent.save(attributes, options), sent.id)
  byField.delete(field)
  return sent
}
