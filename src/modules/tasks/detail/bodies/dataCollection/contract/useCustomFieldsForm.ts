import { numberParser } from '@/core/text'
import type { FixContractsContractVersionCustomFieldsInput } from '@/data/graphql/generated/schemaTypes'
import { CustomFieldTypes } from '@/modules/custom_fields'
import { type EmployeeQuestion, useEmployeeQuestion } from '@/modules/personal_data'
import type { FormValues } from '@/orlim/organisms/form/types'

/** As text and in units, whatever the field keeps. */
function write({ type }: EmployeeQuestion, held: unknown): string {
  const text = String(held ?? '')
  const isAmount = type === CustomFieldTypes.Cents || type === CustomFieldTypes.Money
  return isAmount ? String(numberParser(text) ?? '') : text
}

/** The company's own fields of a contract. They are saved with the contract, not one by one. For observers. */
export function useCustomFieldsForm() {
  const { isFetching, sortedCustomFields, customFieldsDefaultValues, customFieldsSchema, ...form } =
    useEmployeeQuestion()

  const toCorrection = (
    values: FormValues,
    isChanged: (name: string) => boolean,
  ): FixContractsContractVersionCustomFieldsInput[] =>
    sortedCustomFields
      .filter(({ name }) => isChanged(name))
      .map(question => ({
        identifier: question.field.get('identifier') ?? '',
        value: write(question, values[question.name]),
      }))

  return {
    isFetching,
    sortedCustomFields,
    customFieldsDefaultValues,
    customFieldsSchema,
    customFieldSectionFields: form.customFieldSectionFields,
    toCorrection,
  }
}
