/*
 * Builds the question records that survey forms are made of. Every kind goes through one curried
 * builder, which fixes the field type first and then takes an id, a label and extra attributes;
 * ratings and choices add their own data to the finished `custom_field`.
 */
import type { QuestionAttributes } from '@/data/stores/surveys'

type More = Partial<Omit<QuestionAttributes, 'custom_field'>> & { required?: boolean }

/**
 * `required` ends up inside `custom_field`. The other extras are spread last, so they can replace
 * the null category.
 */
const ask =
  (field_type: string) =>
  (id: number, label: string, { required = false, ...more }: More = {}): QuestionAttributes => ({
    custom_field: { id, label, required, field_type },
    surveys_question_category_id: null,
    ...more,
  })

export const text = ask('text')
export const number = ask('cents')
/** Newer than the app, which can't ask it. */
export const date = ask('date')

/**
 * Required unless `more` says otherwise.
 */
export function rating(id: number, label: string, [min_value, max_value]: [number, number], more: More = {}) {
  const question = ask('rating')(id, label, { required: true, ...more })
  return { ...question, custom_field: { ...question.custom_field, min_value, max_value } }
}

export function choice(id: number, label: string, options: Record<string, string>, more: More = {}) {
  const question = ask('single_choice')(id, label, { required: true, ...more })
  // `{ yes: 'Of course' }` becomes `[{ label: 'Of course', value: 'yes' }]`. Keys that are whole
  // numbers come first, in rising order, however they are written down.
  const choice_options = Object.entries(options).map(([value, name]) => ({ label: name, value }))
  return { ...question, custom_field: { ...question.custom_field, choice_options } }
}

/**
 * Meant for `more`, where its id replaces the null category.
 */
export const inCategory = (id: number, name: string) => ({
  surveys_question_category_id: id,
  surveys_question_category: { name },
})
