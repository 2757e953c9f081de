import { useAsyncData } from '@/core/hooks'
import {
  type CustomFieldsFieldModel,
  type CustomFieldTypes,
  CustomFieldValueModel,
  useCustomFields,
} from '@/modules/custom_fields'

/** A question that the company asks beyond the platform's own, and what was answered. */
export interface EmployeeQuestion {
  /** Its key in a form. */
  name: string
  field: CustomFieldsFieldModel
  value: CustomFieldValueModel
  isEditable: boolean
  type: CustomFieldTypes | undefined
}

/** The questions of the surrounding `CustomFieldsProvider`, asked for anew when a form opens. For observers. */
export function useEmployeeQuestionData() {
  const { customFieldFields, customFieldValues, fetch, editableFieldsOnly, fieldIds } = useCustomFields()
  const { loading: isFetching, ...state } = useAsyncData(() => fetch({ awaitForNetwork: true }), [fetch])

  const toQuestion = (field: CustomFieldsFieldModel): EmployeeQuestion => {
    const fieldId = field.get('field_id')
    const value =
      customFieldValues.find(record => record.get('field_id') === fieldId) ??
      new CustomFieldValueModel({ field_id: fieldId, editable: false, value: '' })
    return {
      name: String(fieldId),
      field,
      value,
      isEditable: value.get('editable') ?? false,
      type: field.get('field_type'),
    }
  }
  const sortedCustomFields = (customFieldFields?.toArray() ?? [])
    .sort((one, other) => (one.get('position') ?? 0) - (other.get('position') ?? 0))
    .map(toQuestion)
    .filter(({ isEditable }) => isEditable || !editableFieldsOnly)
    .filter(({ field }) => !fieldIds || fieldIds.some(id => id === field.id))

  return {
    ...state,
    isFetching,
    sortedCustomFields,
  }
}
