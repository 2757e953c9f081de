/*
 * Checks the pure functions behind the list without rendering anything: from which day a policy or
 * a cycle is seen, and how the length of a leave is worded. The present is passed in as a fixed
 * date where the function allows it, so the results don't depend on the day of the run.
 */
import { DateTime } from 'luxon'

import { initializeI18n } from '@/core/i18n'
import { Cycle, LeaveModel } from '@/data/stores/timeoff'

import { getOriginalReferenceDate, referenceDateFromCycle } from './allowances/referenceDate'
import { describeDuration } from './leaves/describeDuration'

// describeDuration calls t directly, outside any component, and the expected texts are the English
// ones.
beforeAll(() => initializeI18n())

/**
 * Noon rather than midnight, so that a date handed back untouched can be told from the start or
 * end of a day.
 */
const now = DateTime.fromISO('2026-05-20T12:00')

// Only the day is compared. In the last case noon is already past the start of the final day, so
// the result is that day's midnight, not now.
test.each([
  ['2026-01-01', '2026-12-31', '2026-05-20'],
  ['2026-01-01', null, '2026-05-20'], // goes on for ever
  ['2026-06-01', null, '2026-06-01'],
  ['2024-01-01', '2025-12-31', '2025-12-31'],
  ['2026-01-01', '2026-05-20', '2026-05-20'], // ends today
])('a policy from %s to %s is looked at from %s', (start_at, end_at, expected) => {
  const item = { start_at, end_at, timeoff_policy_id: 1, policy_assignment_id: 1 }
  expect(getOriginalReferenceDate(item, now).toISODate()).toBe(expected)
})

// A past cycle gives its very last millisecond, a future one its first, and the one that holds the
// date gives the date itself, time included.
test.each([
  [2025, '2025-12-31T23:59:59.999'],
  [2026, '2026-05-20T12:00:00.000'],
  [2027, '2027-01-01T00:00:00.000'],
])('the cycle of %d opens on its day that lies nearest', (year, expected) => {
  const [start_at, end_at] = [`${year}-01-01`, `${year}-12-31`]
  const dates = { start_at, end_at, regular_start_at: start_at, regular_end_at: end_at }
  const date = referenceDateFromCycle(now, new Cycle({ id: year, allowance_id: 1, ...dates }))
  expect(date.toISO({ includeOffset: false })).toBe(expected)
})

test.each([
  [{ hourly: true, start_time: '10:00', hours_amount: 1.5 }, '1 hour 30 minutes'],
  [{ hourly: true, start_time: '10:00', hours_amount: '0.25' }, '15 minutes'],
  [{ hourly: true, start_time: '10:00', hours_amount: 1.995 }, '2 hours'], // not 1 hour 60 minutes
  [{ hourly: true, half_day: 'end_of_day' }, '2nd half of day'], // without a time it isn't told in hours
  [{ half_day: 'beggining_of_day' }, '1st half of day'],
  [{ used_units: { days: { '2026': 0.5, '2027': 2 } } }, '2.5 days'],
  [{ used_units: { days: { '2026': 1 } } }, '1 day'],
  [{}, ''], // just asked for: what it costs is still to come
])('a leave with %j takes "%s"', (attributes, expected) => {
  expect(describeDuration(new LeaveModel(attributes))).toBe(expected)
})
