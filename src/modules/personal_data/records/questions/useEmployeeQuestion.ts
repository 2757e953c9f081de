import { z } from 'zod'

import { writeNumber } from '@/core/money'
import { CustomFieldTypes } from '@/modules/custom_fields'
import type { FormField, FormValues } from '@/orlim/organisms/form/types'

import { optionalNumber } from '@/orlim/organisms/form/fieldRules'
import { isAmount, saveCustomFields } from './saveCustomFields'
import { type EmployeeQuestion, useEmployeeQuestionData } from './useEmployeeQuestionData'

const { Text, LongText, Money, Cents, Date, Checkbox, SingleChoice } = CustomFieldTypes

/** One that nobody is offered any more stays with whoever has it. */
const optionsOf = ({ field, value: answer }: EmployeeQuestion) =>
  (field.get('choice_options') ?? []).filter(
    ({ is_active, value }) => is_active || String(value) === String(answer.get('value')),
  )

/** Some kinds of question have no field here yet. */
function toFormField(question: EmployeeQuestion): FormField[] {
  const { name, field, isEditable, type } = question
  const common = { name, label: field.get('label') ?? '', enabled: isEditable }
  switch (type) {
    case Text:
      return [{ ...common, type: 'text' }]
    case LongText:
      return [{ ...common, type: 'text', multiline: true }]
    case Money:
    case Cents:
      return [{ ...common, type: 'numeric' }]
    case Date:
      return [{ ...common, type: 'day' }]
    case Checkbox:
      return [{ ...common, type: 'checkbox' }]
    case SingleChoice: {
      const items = optionsOf(question).map(({ value, label }) => ({ id: value, title: label }))
      return [{ ...common, type: 'select', items }]
    }
    default:
      return []
  }
}

/**
 * Fields hold texts, but for a switch, and for a choice, which holds whatever its option has. An empty one is null: the
 * form's library would show again what stood there first for a value that is undefined.
 */
function toDefaultValue(question: EmployeeQuestion) {
  const value = question.value.get('value')
  if (question.type === Checkbox) return value === true
  const text = typeof value === 'number' ? writeNumber(value) : String(value ?? '')
  const chosen =
    question.type === SingleChoice && optionsOf(question).find(({ value: id }) => String(id) === text)
  return chosen ? chosen.value : text || null
}

/** The company's own questions to an employee as fields of a form, and the way to save them. */
export function useEmployeeQuestion() {
  const { sortedCustomFields, ...state } = useEmployeeQuestionData()
  const customFieldsDefaultValues: FormValues = Object.fromEntries(
    sortedCustomFields.map(question => [question.name, toDefaultValue(question)]),
  )
  const customFieldsSchema = Object.fromEntries(
    sortedCustomFields.map(question => [question.name, isAmount(question) ? optionalNumber : z.any()]),
  )
  return {
    ...state,
    sortedCustomFields,
    customFieldsDefaultValues,
    customFieldsSchema,
    customFieldSectionFields: sortedCustomFields.flatMap(toFormField),
    saveCustomFields,
  }
}
