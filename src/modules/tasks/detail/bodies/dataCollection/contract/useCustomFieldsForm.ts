import type { FixContractsContractVersionCustomFieldsInput } from '@/data/graphql/generated/schemaTypes'
import { readTyped, useEmployeeQuestion } from '@/modules/personal_data'
import type { FormValues } from '@/orlim/organisms/form/types'

/** The company's own fields of a contract. They are saved with the contract, not one by one. For observers. */
export function useCustomFieldsForm() {
  const {
    isFetching: loading,
    hasFailed,
    retry,
    sortedCustomFields,
    customFieldsDefaultValues,
    customFieldsSchema,
    ...form
  } = useEmployeeQuestion()

  const toCorrection = (changes: FormValues): FixContractsContractVersionCustomFieldsInput[] =>
    sortedCustomFields
      .filter(({ name }) => name in changes)
      .map(question => ({
        identifier: question.field.get('identifier') ?? '',
        value: String(readTyped(question, changes[question.name]) ?? ''), // in units, whatever the field keeps
      }))

  return {
    loading,
    hasFailed,
    retry,
    sortedCustomFields,
    customFieldsDefaultValues,
    customFieldsSchema,
    customFieldSectionFields: form.customFieldSectionFields,
    toCorrection,
  }
}
