/*
 * Checks which text `getComplaint` picks out of failures of different shapes: `base` goes before
 * `clock_in`, `clock_in` before `date`, and an `Error` that is no `Refusal` yields nothing.
 */
import { getComplaint } from './failures'

test.each([
  [
    { clock_in: ['is too early'], base: ['This overlaps with another shift'] },
    'This overlaps with another shift',
  ],
  [{ date: ['is closed'], clock_in: ['is too early'] }, 'is too early'],
  [{ clock_out: ['is too late'] }, 'is too late'],
  [['No'], 'No'],
  [{ payload: { clock_in: 'is too early' } }, 'is too early'],
  [{}, undefined],
  [new Error('Network Error'), undefined], // no words for whoever wanted to save their hours
  [undefined, undefined],
])('%j complains: %s', (failure, expected) => {
  expect(getComplaint(failure)).toBe(expected)
})
