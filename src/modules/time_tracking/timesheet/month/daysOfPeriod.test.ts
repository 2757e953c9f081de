/*
 * Checks that the finished days of a month come latest first without today, and that shares are
 * rounded down.
 */
import { DateTime } from 'luxon'

import { daysOfPeriod } from './PeriodDaysList'
import { getProportion } from './WorkedMinutesDistribution'

test.each([
  ['2024-03-12', '2024-03', ['11', '10', '01']],
  ['2024-03-01', '2024-03', []],
  ['2024-03-12', '2024-02', ['29', '28', '01']],
])('on %s, the days of %s that are over begin with the latest', (today, month, expected) => {
  jest.useFakeTimers({ now: new Date(`${today}T10:00`) })
  const days = daysOfPeriod(DateTime.fromISO(month)).map(date => date.toFormat('dd'))
  // Compares the first two days and the last; slicing off two first keeps a short list from naming
  // a day twice.
  expect([...days.slice(0, 2), ...days.slice(2).slice(-1)]).toEqual(expected)
  jest.useRealTimers()
})

test.each([
  [5, 480, 1],
  [4, 480, 0],
  [479, 480, 99],
  [300, 0, 0],
])('%i of %i minutes are %i per cent', (worked, estimated, expected) => {
  expect(getProportion(worked, estimated)).toBe(expected)
})
