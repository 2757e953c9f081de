/*
 * Checks the length of a shift that runs past midnight, on a plain night and when the clocks
 * change.
 */
import { describeEntry } from './describeEntry'

// From 22:00 to 03:30 is 330 minutes; the repeated hour in October adds 60, the skipped one in
// March takes 60 away.
test.each([
  ['2026-04-14', 330],
  ['2026-10-24', 390], // the clocks go back
  ['2026-03-28', 270],
])('what is asked for in the night after %s lasts %i minutes', (date, minutes) => {
  const entry = describeEntry({ date, clockIn: '22:00', clockOut: '03:30' }, date)
  expect(entry.get('minutes')).toBe(minutes)
})
