import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { i18n, t } from '@/core/i18n'

import type { CustomFieldValueModel } from './values'
import { CustomFieldTypes } from './vocabulary'

/** What was filled in, to read. Nothing for a field that is empty, and for a box that isn't ticked. */
export function describeValue(record: CustomFieldValueModel): string {
  const value = record.get('value')
  const type = record.get('type') ?? record.get('field_type')
  if (value === true) return t('common.yes')
  if (value === undefined || value === null || value === false || value === '') return ''
  if (type === CustomFieldTypes.Date) {
    const day = stringToDate(String(value))
    return day.isValid ? formatDateWithLocale(day) : String(value)
  }
  if (record.chosenOption) return record.chosenOption.label
  return typeof value === 'number' ? value.toLocaleString(i18n.locale) : String(value)
}
