/*
 * Checks the pure functions of the space search: default times, the text form of a location, and
 * the steps that move a pending search to the applied one. The later tests chain these functions,
 * feeding the result of one into the next, as the state travels in use. Days are counted from the
 * real clock.
 */
import { DateTime } from 'luxon'

import {
  applySearch,
  changeSearch,
  getDefaultTimes,
  leavePassedDays,
  readLocationValue,
  startSearch,
  toLocationValue,
} from './spaceSearch'

// The minute is set to 30 within the current hour, so 14:50 goes back to 14:30 and not on to
// 15:30. At 23:10 the end falls after midnight, and as just the time is kept it reads 00:30.
test.each([
  ['14:05', '14:30', '15:30'],
  ['14:50', '14:30', '15:30'],
  ['23:10', '23:30', '00:30'],
])('at %s people look for a space from %s to %s', (now, start, end) => {
  expect(getDefaultTimes(DateTime.fromISO(`2026-05-20T${now}`))).toEqual({ start, end })
})

// "12-Baden-Baden - Nord" is cut at its first hyphen alone: id 12, and the rest from index 3 is
// the name.
test('a location keeps the hyphens of its name', () => {
  const location = { id: 12, name: 'Baden-Baden - Nord' }
  expect(readLocationValue(toLocationValue(location))).toEqual(location)
  expect(readLocationValue('')).toBeUndefined()
})

/**
 * The empty type and location stand for no restriction; the tests build upon this state without
 * changing it.
 */
const times = { date: DateTime.now(), start: '09:00', end: '10:00' }
const search = { type: '', location: '', ...times }
const none = { pending: search, applied: search }

test('what is chosen waits for the filter; what is cleared takes along all that was waiting', () => {
  const chosen = changeSearch(changeSearch(none, { type: 'desk' }), { location: '12-Madrid' })
  expect(chosen.applied).toEqual(search)

  const applied = applySearch(chosen, { ...times, start: '11:00' })
  expect(applied.applied).toEqual({ ...search, type: 'desk', location: '12-Madrid', start: '11:00' })

  // A type that is not empty waits, so "desk" stays applied. Clearing the location then applies
  // the whole pending search, the waiting "booth" included.
  const changed = changeSearch(applied, { type: 'booth' })
  expect(changed.applied.type).toBe('desk')
  expect(changeSearch(changed, { location: '' }).applied).toMatchObject({ type: 'booth', location: '' })
})

// Both searches take the new type, but each keeps its own location: the unsent "13-La Palma" stays
// pending.
test('a new booking searches for its own type, where and when the last search did', () => {
  const before = applySearch(changeSearch(none, { type: 'desk', location: '12-Madrid' }), times)
  const after = startSearch(changeSearch(before, { location: '13-La Palma' }), 'parking')
  expect(after.applied).toMatchObject({ type: 'parking', location: '12-Madrid' })
  expect(after.pending).toMatchObject({ type: 'parking', location: '13-La Palma' })
})

test('left open overnight, a search for today is one for the new day; any other day stays', () => {
  const now = DateTime.now()
  const yesterday = now.minus({ days: 1 })
  const dayAfter = (days: number) => {
    const search = applySearch(none, { ...times, date: yesterday.plus({ days }) })
    return leavePassedDays(search, yesterday).applied.date.toISODate()
  }
  // Seen last yesterday: the day before that stays at -2, yesterday itself becomes today (0),
  // today and tomorrow stay 0 and 1.
  expect([-1, 0, 1, 2].map(dayAfter)).toEqual([-2, 0, 0, 1].map(days => now.plus({ days }).toISODate()))
})

// The later of the search's day and the start of today wins.
test('who booked a desk yesterday looks for one of today, and tomorrow’s search stays tomorrow’s', () => {
  const dayOf = (days: number) => {
    const date = DateTime.now().plus({ days })
    return startSearch(applySearch(none, { ...times, date }), 'desk').applied.date.toISODate()
  }
  const now = DateTime.now()
  expect([dayOf(-1), dayOf(1)]).toEqual([now.toISODate(), now.plus({ days: 1 }).toISODate()])
})
