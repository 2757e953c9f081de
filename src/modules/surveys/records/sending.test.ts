/*
 * Plays one or two failing tries to send a sheet and checks whether sendOnce reports success in
 * the end. Each case lists its failures in order, the attributes that the question group brings
 * once the line is up again, and the expected outcome. The last test covers what describeFailure
 * tells analytics.
 */
import { QuestionGroupModel } from '@/data/stores/surveys'

import { AnswerSheet } from './answerSheets'
import { describeFailure } from './describeFailure'
import { sendOnce } from './sendOnce'

const lost = new Error('Network Error')
const refusal = { base: ['You have already answered'] }
const answered = { answered_at: '2026-05-20T10:00:00Z' }

test.each([
  ['a refusal counts, although somebody has answered elsewhere', [refusal], answered, false],
  ['a lost word counts as a failure while nothing has arrived', [lost], {}, false],
  ['a lost word about answers that have arrived is a success', [lost], answered, true],
  ['so is the refusal of a second try, after a first one that had arrived', [lost, refusal], answered, true],
])('%s', async (_case, failures, attributes, isSuccess) => {
  const group = new QuestionGroupModel({ id: 1 })
  // Both tries share this sheet, because sendOnce notes on it that a word was lost.
  const sheet = new AnswerSheet()
  const outcomes = []
  for (const failure of failures) {
    const isLast = failure === failures.at(-1)
    jest.spyOn(group, 'fetch').mockImplementation(async () => {
      if (!isLast) throw lost // the line is still down
      group.receive(attributes)
      return attributes
    })
    const send = () => Promise.reject(failure)
    outcomes.push(
      await sendOnce(sheet, group, send).then(
        () => true,
        () => false,
      ),
    )
  }
  // In the case with two tries the first one fails, since the group can't be fetched either; the
  // second decides.
  expect(outcomes.at(-1)).toBe(isSuccess)
})

test('analytics learn no word of what somebody has written', () => {
  expect(describeFailure({ 104: ['“My boss shouts” is too short'] })).toBe('{"message":"Refused"}')
  expect(describeFailure(lost)).toBe('{"message":"Network Error"}')
})
