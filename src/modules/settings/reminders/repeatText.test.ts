/*
 * Checks the text for a set of weekdays: whole spans by name, others day by day, none as "None".
 */
import { ALL_WEEKDAYS } from '@/core/dates'

import { getRepeatText } from './repeatText'

test.each([
  ['1234567', 'Everyday'],
  ['12345', 'Weekdays'],
  ['67', 'Weekends'],
  ['123456', 'Mon, Tue, Wed, Thu, Fri, Sat'],
  ['167', 'Mon, Sat, Sun'],
  ['13', 'Mon, Wed'],
  ['', 'None'],
] as const)('the days %s read "%s"', (days, text) => {
  expect(getRepeatText(ALL_WEEKDAYS.filter(day => days.includes(day)))).toBe(text)
})
