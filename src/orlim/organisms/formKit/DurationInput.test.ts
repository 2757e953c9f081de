/*
 * Checks that minutes past 59 carry over into the hours, and that negative ones count as none.
 */
import { carryMinutes } from './DurationInput'

test.each([
  [1, 75, { hours: 2, minutes: 15 }],
  [2, 90, { hours: 3, minutes: 30 }],
  [2, 59, { hours: 2, minutes: 59 }],
  [2, -5, { hours: 2, minutes: 0 }],
])('%i hours and %i typed minutes', (hours, typed, expected) => {
  expect(carryMinutes(hours, typed)).toEqual(expected)
})
