import type { CustomFieldValueModel } from '../records/values'

export interface CustomFieldInputProps {
  customFieldValue: CustomFieldValueModel
  readonly: boolean
}

/** The field's name, marked for as long as it has to be filled in and is empty. */
export const labelOf = (record: CustomFieldValueModel, isEmpty: boolean) =>
  `${record.get('name') ?? ''}${record.get('mandatory') && isEmpty ? ' *' : ''}`

/** Stands in an empty field that the person can't fill in: "Write here" would be no help there. */
export const NOTHING = '–'
