/*
 * Builds a form from two lists: the definitions give the order, the value records give type,
 * content and the right to edit. The two are matched by `field_id`, the record's type picks an
 * input from one table, and that input writes into the record. `canBeFilledIn` asks the same
 * table, so it agrees with the form on which types have an input.
 */
import { observer } from 'mobx-react-lite'
import { type ComponentType, useEffect } from 'react'

import { deviceConsole } from '@/core/logging'

import type { CustomFieldsResourceFieldCollection } from '../records/definitions'
import type { CustomFieldValueModel } from '../records/values'
import type { CustomFieldTypes } from '../records/vocabulary'
import { CustomFieldChoice } from './CustomFieldChoice'
import { CustomFieldDate } from './CustomFieldDate'
import { CustomFieldNumber } from './CustomFieldNumber'
import { CustomFieldSwitch } from './CustomFieldSwitch'
import { CustomFieldText } from './CustomFieldText'
import type { CustomFieldInputProps } from './labelOf'

/**
 * A type without an entry, such as `rating`, gets no input: the form renders nothing for it and
 * logs a warning.
 */
const inputs: Partial<Record<CustomFieldTypes, ComponentType<CustomFieldInputProps>>> = {
  text: CustomFieldText,
  long_text: CustomFieldText,
  money: CustomFieldNumber,
  cents: CustomFieldNumber,
  date: CustomFieldDate,
  checkbox: CustomFieldSwitch,
  single_choice: CustomFieldChoice,
}

/** Whether the signed-in person could fill the field in here. */
export const canBeFilledIn = (record: CustomFieldValueModel) => {
  const fieldType = record.get('field_type')
  return !!record.get('editable') && !!fieldType && fieldType in inputs
}

function UnsupportedField({ fieldType }: { fieldType: string | undefined }) {
  // The effect depends on the type, so drawing the form again with the same type doesn't repeat
  // the warning.
  useEffect(() => deviceConsole.warn(`Unsuported custom field type: ${fieldType}`), [fieldType])
  return null
}

interface CustomFieldsFormProps {
  readonly: boolean
  customFields: {
    fields?: CustomFieldsResourceFieldCollection
    values: readonly CustomFieldValueModel[]
  }
}

/** An input for each field, in the company's order. They write into the value records. */
export const CustomFieldsForm = observer(function CustomFieldsForm({
  readonly,
  customFields: { fields, values },
}: CustomFieldsFormProps) {
  // A missing position counts as 0 and so comes before 1; equal positions keep the order they came
  // in.
  const definitions = (fields?.toArray() ?? []).sort(
    (one, other) => (one.get('position') ?? 0) - (other.get('position') ?? 0),
  )
  return definitions.map(definition => {
    // A definition without a record is left out, as an input would have nothing to write into.
    const record = values.find(value => value.get('field_id') === definition.get('field_id'))
    if (!record) return null
    const fieldType = record.get('field_type')
    const Input = fieldType && inputs[fieldType]
    return Input ? (
      <Input key={definition.id} customFieldValue={record} readonly={readonly || !record.get('editable')} />
    ) : (
      <UnsupportedField key={definition.id} fieldType={fieldType} />
    )
  })
})
