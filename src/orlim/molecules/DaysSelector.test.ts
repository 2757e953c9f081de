/*
 * Checks `toggleDay` for a first choice, an addition, a removal, the last day with and without
 * `canUnselectAll`, and a value with a name outside the week.
 */
import { toggleDay } from './DaysSelector'

test.each([
  [undefined, 'monday', false, 'monday'],
  ['monday', 'friday', false, 'monday,friday'],
  ['monday,friday', 'monday', false, 'friday'],
  ['friday', 'friday', false, 'friday'],
  ['friday', 'friday', true, ''],
  ['holiday,friday', 'friday', false, 'holiday'],
])('%s and a press on %s', (value, day, canUnselectAll, expected) => {
  expect(toggleDay(value, day, canUnselectAll)).toBe(expected)
})
