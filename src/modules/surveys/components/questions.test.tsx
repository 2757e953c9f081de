/*
 * Checks the question inputs together with a real answer sheet: a test draws some questions,
 * types, presses or sends an accessibility action, and then looks at the screen and at what the
 * sheet holds. Drawing waits for the English texts first, since the labels and messages looked up
 * depend on them. The sheet is handed back so that the stored answers can be compared.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { setupI18n } from '@/core/i18n'
import { createQuestionModel, QuestionGroupModel, type QuestionAttributes } from '@/data/stores/surveys'

import { AnswerSheet } from '../records/answerSheets'
import { isEveryNumberReadable } from './questionInputs'
import { QuestionsContainer } from './QuestionsContainer'

/**
 * The label follows from the id, which is how the tests find a field again. `field` is spread
 * last, so it can add choices or limits and also replace the defaults before it.
 */
const ask = (id: number, field_type: string, category?: [id: number, name: string], field: object = {}) =>
  ({
    custom_field: { id, label: `Question ${id}`, required: false, field_type, ...field },
    surveys_question_category_id: category?.[0] ?? null,
    surveys_question_category: category && { name: category[1] },
  }) satisfies QuestionAttributes

async function draw(questions: QuestionAttributes[], answers: object = {}) {
  await setupI18n('en')
  const sheet = new AnswerSheet()
  // Answers go in before the first render, because an input may read its value only on mounting.
  // `Object.entries` gives the ids as text, so they are turned back into numbers.
  for (const [id, answer] of Object.entries(answers)) sheet.setAnswer(Number(id), answer)
  const questionGroup = new QuestionGroupModel({ id: 1, questions })
  await render(
    <QuestionsContainer questionGroup={questionGroup} answers={sheet.answers} setAnswer={sheet.setAnswer} />,
  )
  return sheet
}

test('each category follows under its name, by its id, and counts from 1; an unknown kind is left out', async () => {
  await draw([
    ask(1, 'text', [7, 'Pay']),
    ask(2, 'text', [13, 'Rooms']),
    ask(3, 'text'),
    ask(4, 'date'),
    ask(5, 'cents'),
    ask(6, 'text', [7, 'Pay']),
  ])
  // Picks single digits, question labels and category names in the order in which they are drawn,
  // so that one string shows order and numbering together.
  const texts = screen.getAllByText(/^(\d|Question \d|Pay|Rooms)$/).map(({ props }) => props.children)
  // Questions 3 and 5 have no category and come first. Pay (7) precedes Rooms (13), and each
  // starts again at 1. Question 4 is of the kind left out and uses up no number, so question 5 is
  // the second.
  expect(texts.join(' ')).toBe('1 Question 3 2 Question 5 Pay 1 Question 1 2 Question 6 Rooms 1 Question 2')
})

test('a number stands as it is typed, and counts as what it means; what is none holds the form back', async () => {
  const sheet = await draw([ask(1, 'cents')])
  const typed = ['-1', '-1,', '-1,5', '0', '', '-', '10-12', '10–12', 'ten']
  const stored = []
  for (const text of typed) {
    await fireEvent.changeText(screen.getByLabelText('Question 1'), text)
    expect(screen.getByLabelText('Question 1').props.value).toBe(text)
    stored.push(sheet.answers[1])
  }
  // Matches `typed` by position: "-1," already counts as -1, an emptied field as undefined, and
  // "10-12" stays a text instead of being cut to 10.
  expect(stored).toEqual([-1, -1, -1.5, 0, undefined, '-', '10-12', '10–12', 'ten'])
  // The last text typed, "ten", still stands in the field, and both checks from here on are about
  // that one.
  expect(screen.getByText('This field must be a number')).toBeOnTheScreen()
  expect(isEveryNumberReadable([createQuestionModel(ask(1, 'cents'))], sheet.answers)).toBe(false)
})

test('the chosen option is the one with that very value', async () => {
  // Both values print as 1 and differ in type alone, so a loose comparison would check both
  // options.
  const choice_options = [
    { label: 'One', value: 1 },
    { label: 'Text', value: '1' },
  ]
  const sheet = await draw([ask(1, 'single_choice', undefined, { choice_options })], { 1: '1' })
  const isChecked = (name: string) => screen.getByRole('radio', { name }).props.accessibilityState?.checked
  expect([isChecked('One'), isChecked('Text')]).toEqual([false, true])
  await fireEvent.press(screen.getByRole('radio', { name: 'One' }))
  expect(sheet.answers).toEqual({ 1: 1 })
})

test('a screen reader moves along a scale from its lowest mark on', async () => {
  const sheet = await draw([ask(1, 'rating', undefined, { min_value: 0, max_value: 2 })])
  const move = (actionName: string) =>
    fireEvent(screen.getByLabelText('Question 1'), 'accessibilityAction', { nativeEvent: { actionName } })
  // Nothing is answered yet, so the first step up has to land on the minimum, 0, and not on 1.
  await move('increment')
  expect(sheet.answers).toEqual({ 1: 0 })
})
