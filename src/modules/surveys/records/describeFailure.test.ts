/*
 * Checks that a refusal shrinks to one fixed word for analytics, while a connection error keeps
 * its message.
 */
import { HttpError, Refusal } from '@/data/http'

import { describeFailure } from './describeFailure'

test('analytics learn no word of what somebody has written', () => {
  const quote = '“My boss shouts” is too short'
  expect(describeFailure({ 104: [quote] })).toBe('{"message":"Refused"}')
  expect(describeFailure(new Refusal(quote))).toBe('{"message":"Refused"}')
  // This error carries no status, and JSON.stringify leaves an undefined one out.
  const lost = new HttpError('Network Error', { method: 'POST', url: '/x', session: 0 })
  expect(describeFailure(lost)).toBe('{"message":"Network Error"}')
})
