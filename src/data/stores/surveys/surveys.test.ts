/*
 * Checks without a platform how questions are built, split and judged complete, and how a
 * competency orders its scale. Records are made by hand from small helpers, and the options are
 * put straight into their shared store.
 */
import {
  areAnswersComplete,
  CompetencyModel,
  competencyOptionsStore,
  createQuestionModel,
  QuestionGroupModel,
  RatingQuestionModel,
  SingleChoiceQuestionModel,
  type QuestionAttributes,
} from '.'

const question = (id: number, field_type: string, more: Partial<QuestionAttributes> = {}) => ({
  custom_field: { id, label: `Question ${id}`, required: true, field_type },
  ...more,
})

test('a question is answered by its kind; the app can’t ask the kinds that it doesn’t know', () => {
  const rating = createQuestionModel(question(1, 'rating'))
  const choice = createQuestionModel(question(2, 'single_choice'))
  // Bounds that the platform leaves out become 0, and missing choices an empty list.
  expect(rating instanceof RatingQuestionModel && [rating.minValue, rating.maxValue]).toEqual([0, 0])
  expect(choice instanceof SingleChoiceQuestionModel && choice.choiceOptions).toEqual([])
  // Kinds are matched by exact case, so "Rating" is unknown. Every object inherits "constructor",
  // so it is refused only because the lookup asks for own keys.
  const kinds = ['rating', 'text', 'cents', 'number', 'Rating', 'constructor']
  expect(kinds.map((kind, id) => createQuestionModel(question(id, kind)).type())).toEqual([
    'rating',
    'text',
    'cents',
    undefined,
    undefined,
    undefined,
  ])
})

test('questions are split by category, and stay the same until others come', () => {
  const group = new QuestionGroupModel({
    id: 1,
    questions: [
      question(1, 'text', { surveys_question_category_id: 0 }),
      question(2, 'text', { surveys_question_category_id: 21, surveys_question_category: { name: 'Work' } }),
      question(3, 'text'),
    ],
  })
  // A category id of 0 counts as none, just like a missing one.
  expect(group.withoutCategory.map(({ id }) => id)).toEqual([1, 3])
  expect(group.withCategory.map(one => one.surveysQuestionCategoryName)).toEqual(['Work'])
  // Compares identity, not content: a list built anew on each read would fail here.
  expect(group.questions).toBe(group.questions)
  group.set({ questions: [question(4, 'text')] })
  expect(group.questions.map(({ id }) => id)).toEqual([4])
})

test.each([
  [0, true],
  ['no', true],
  [false, true],
  ['', false],
  [' \n', false],
  [null, false],
  [undefined, false],
  [Number.NaN, false],
])('%p given to a question that must be answered lets the form go: %p', (answer, isComplete) => {
  // The second question is optional and stays unanswered, so the first alone decides.
  const questions = [
    createQuestionModel(question(1, 'rating')),
    createQuestionModel({ custom_field: { id: 2, label: '', required: false, field_type: 'text' } }),
  ]
  expect(areAnswersComplete(questions, { 1: answer })).toBe(isComplete)
})

test('a competency has a scale of its own, from the lowest rank up', () => {
  const option = (id: number, value: number, competency_id = 1) => ({ id, value, competency_id })
  // The values 3, 10 and 2 tell sorting by number from sorting as text, which would put 10 first.
  // The fourth option belongs to competency 2 and must stay out, though its value is the lowest.
  competencyOptionsStore().reset([option(1, 3), option(2, 10), option(3, 2), option(4, 1, 2)])
  expect(new CompetencyModel({ id: 1 }).options.map(({ value }) => value)).toEqual([2, 3, 10])
})
