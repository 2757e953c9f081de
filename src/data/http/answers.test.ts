/*
 * Runs a table of answers through `hasSucceeded`, with the records each should have brought, then
 * checks that the 401 mark sticks to one object and not to its content.
 */
import { hasSucceeded, isEndedSession, markEndedSession } from './answers'

test.each<[string, boolean, ...unknown[]]>([
  ['a record', true, { id: 1 }],
  ['an accepted change without a body', true, ''],
  ['a payload without refusals, with its record', true, { errors: [], leave: {} }, {}],
  ['a REST record without refusals', true, { id: 1, errors: {} }],
  ['an absent payload', false, undefined],
  ['a refused mutation', false, { errors: [{ type: 'x', message: 'No' }] }],
  ['a refused REST change', false, { errors: { name: ['is taken'] } }],
  ['a payload that lacks its record', false, { errors: null }, null],
  ['the answer to an ended session', false, markEndedSession({ id: 1 })],
])('%s: %s', (_, expected, answer, ...records) => {
  expect(hasSucceeded(answer, ...records)).toBe(expected)
})

test('a 401 without an object for a body is still told apart', () => {
  // A string can't be kept in a WeakSet, so an empty object is marked in its place and the text is
  // dropped.
  const answer = markEndedSession('Sign in first')
  expect(isEndedSession(answer)).toBe(true)
  expect(answer).toEqual({})
  expect(isEndedSession({})).toBe(false)
})
