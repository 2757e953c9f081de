/*
 * Checks which bookings land in which view, with a fixed today so that the clock has no say.
 */
import { groupBookings } from './groupBookings'

const TODAY = '2026-05-20'
/**
 * The id is the position: 0 and 4 share a day, while 5 and 6 have no valid date and must appear in
 * no view.
 */
const bookings = ['2026-06-01', '2026-05-20', '2026-05-19', '2025-12-31', '2026-06-01', 'soon', null].map(
  (date, id) => ({ id, date }),
)

test.each([
  ['upcoming', { '2026-05-20': [1], '2026-06-01': [0, 4] }],
  ['past', { '2025-12-31': [3], '2026-05-19': [2] }],
  [undefined, {}],
] as const)('the days that are %s, each with its bookings as they came', (view, expected) => {
  const days = groupBookings(bookings, view, TODAY).map(({ date, bookings: ofDay }) => [
    date,
    ofDay.map(({ id }) => id),
  ])
  // Entries keep the order in which they are written above, so the order of the days is compared
  // as well.
  expect(days).toEqual(Object.entries(expected))
})
