import { useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { useCurrentEmployeeId } from '@/data/context'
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
  const employeeId = useCurrentEmployeeId()
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)

  const { loading: isFetching } = useAsyncData(
    async isLatest => {
      const failed = await inTime(fetch({ awaitForNetwork: true })).then(
        () => false,
        () => true,
      )
      if (isLatest()) setHasFailed(failed)
    },
    [fetch, attempt],
  )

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
  const sortedCustomFields = !employeeId
    ? []
    : (customFieldFields?.toArray() ?? [])
        .sort((one, other) => (one.get('position') ?? 0) - (other.get('position') ?? 0))
        .map(toQuestion)
        .filter(({ isEditable }) => isEditable || !editableFieldsOnly)
        .filter(({ field }) => !fieldIds || fieldIds.some(id => id === field.id))

  return {
    isFetching,
    hasFailed: hasFailed && !isFetching,
    retry: () => setAttempt(count => count + 1),
    sortedCustomFields,
  }
}
