/*
 * Turns one answer to a custom field into a row's text: cents are divided by a hundred, a chosen
 * option gives its label, other text or numbers stay as they are.
 */
import { CustomFieldTypes, type CustomFieldValueModel } from '@/modules/custom_fields'

import { Row } from './parts'

/** Answers come with the field's type under either name. */
function toText(customFieldValue: CustomFieldValueModel) {
  const value = customFieldValue.get('value')
  const type = customFieldValue.get('type') ?? customFieldValue.get('field_type')
  // 1250 becomes "12.5". The number 0 fails this check and is written as "0" further down, unless
  // an option was chosen.
  if (type === CustomFieldTypes.Cents && value) return String(Number(value) / 100)
  if (customFieldValue.chosenOption) return customFieldValue.chosenOption.label
  return typeof value === 'string' || typeof value === 'number' ? String(value) : ''
}

export const CustomFieldValue = ({ customFieldValue }: { customFieldValue: CustomFieldValueModel }) => (
  <Row.Content>{toText(customFieldValue)}</Row.Content>
)
