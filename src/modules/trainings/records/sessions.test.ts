/*
 * Checks that hours add up cleanly: 1.1 and 2.2 give 3.3, not 3.3000000000000003.
 */
import { addDurations } from './sessions'

test.each([
  [[1.1, 2.2], 3.3],
  [[1.5, null, 2], 3.5],
  [[], 0],
])('sessions of %j hours take %d together', (durations, expected) => {
  expect(addDurations(durations.map(duration => ({ duration })))).toBe(expected)
})
