/*
 * Pins down two pure functions at their edges: folding starts at 241 letters and leaves markup out
 * of the count, and the mode of a session follows from its dates.
 */
import { DateTime } from 'luxon'

import { getMode } from './session/DateElement'
import { canFold } from './TrainingContent'

test.each([
  ['a text that just fits', false, 'a'.repeat(240)],
  ['one letter more', true, 'a'.repeat(241)],
  ['mostly markup', false, `<p class="${'a'.repeat(300)}">Short</p>`],
])('%s can be folded: %s', (_what, expected, description) => {
  expect(canFold(description)).toBe(expected)
})

// Three hours across midnight make two days, and so does a start without an end.
test.each([
  [undefined, undefined, 'selfPlaced'],
  ['2026-05-20T09:00', '2026-05-20T17:00', 'oneDay'],
  ['2026-05-20T22:00', '2026-05-21T01:00', 'twoDays'],
  ['2026-05-20T09:00', undefined, 'twoDays'],
])('from %s to %s is %s', (start, end, expected) => {
  const [startsAt, endsAt] = [start, end].map(moment => (moment ? DateTime.fromISO(moment) : undefined))
  expect(getMode({ startsAt, endsAt })).toBe(expected)
})
