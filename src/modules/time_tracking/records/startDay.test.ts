/*
 * Runs the hook through a table of cases: a stored entry, the steps a person takes in the form,
 * and whether the entry should end up on its reference day or the one after. The steps go through
 * follow and choose in order, and the day last handed to onMove is compared.
 */
import { act, renderHook } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import { ShiftModel } from '@/data/stores/attendance'

import { useStartDay } from './startDay'

/** An entry that counts for a day: "+01:30" lies on the next one. Without an end, it still runs. */
function entry(from: string, to?: string, day = '2026-04-14') {
  // The plus sign is only a marker: slice(-5) drops it and a day is added instead, so "+01:30" on
  // 2026-04-14 becomes 01:30 on the 15th.
  const momentOf = (time: string) =>
    DateTime.fromISO(`${day}T${time.slice(-5)}`).plus({ days: time.startsWith('+') ? 1 : 0 })
  const start = momentOf(from)
  return new ShiftModel({
    date: dateToBackendString(start),
    day: start.day,
    reference_date: day,
    clock_in: from.slice(-5),
    clock_out: to?.slice(-5) ?? null,
    minutes: to ? momentOf(to).diff(start).as('minutes') : 0,
  })
}

/** A new one, which goes on where the night's work has ended. It bears the number of the day for which it counts. */
const newAfter = (end: string, day = '2026-04-14') =>
  new ShiftModel({ ...entry(end, end, day).toJS(), day: Number(day.slice(-2)) })

/** The clocks go back from three to two: it ends in the second hour of that name. */
const longestNight = new ShiftModel({ ...entry('20:00', '+02:10', '2026-10-24').toJS(), minutes: 430 })

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-04-15T09:00') }))

const TICK = 'tick'
const UNTICK = 'untick'

// A typed time means the next day only if, on that day, it lies before the start plus the
// duration, held between 300 and 600 minutes. From 19:05 to 07:05 is 720 minutes, cut to 600, so
// the limit is 05:05 and 07:00 stays on the same day. A new entry at 01:30 has no length yet, so
// its limit is 06:30: 02:00 is on the next day, 07:00 is not.
test.each([
  ['an evening’s work, begun later', entry('18:00', '+00:30'), ['21:00'], 'same'],
  ['begun after midnight', entry('18:00', '+00:30'), ['00:10'], 'next'],
  ['put back', entry('18:00', '+00:30'), ['00:10', '18:00'], 'same'],
  ['begun in the afternoon after all', entry('18:00', '+00:30'), ['00:10', '14:00'], 'same'],
  ['after midnight, but somebody knows better', entry('18:00', '+00:30'), ['00:10', UNTICK, '00:20'], 'same'],
  ['the early shift instead of the night', entry('22:00', '+06:00'), ['06:00'], 'same'],
  ['the morning instead of a short one', entry('23:50', '+00:10'), ['11:00'], 'same'],
  ['a night’s work, begun later', entry('+02:00', '+04:30'), ['05:00'], 'next'],
  ['begun before midnight', entry('+02:00', '+04:30'), ['23:30'], 'same'],
  ['a day that was ended the next morning', entry('08:10', '+08:12'), ['08:00'], 'same'],
  ['one that was begun only as it ended', entry('19:05', '+07:05'), ['07:00'], 'same'],
  ['a night that was ended the next evening', entry('22:05', '+22:20'), ['22:00'], 'same'],
  ['what runs, begun after midnight', entry('23:50'), ['00:05'], 'next'],
  ['what runs since yesterday afternoon, begun that morning', entry('14:00'), ['08:00'], 'same'],
  ['a new entry after the evening', newAfter('+01:30'), ['02:00'], 'next'],
  ['a forgotten morning', newAfter('+01:30'), ['07:00'], 'same'],
  ['one of the next evening', newAfter('+01:30'), [TICK, '18:00'], 'next'],
  ['a new entry after the night', newAfter('+06:00'), ['06:30'], 'next'],
  ['a forgotten afternoon', newAfter('+06:00'), ['14:00'], 'same'],
  ['one on the last day of a month', newAfter('+01:30', '2026-04-30'), ['18:00'], 'same'],
  ['what ended before midnight', entry('20:00', '23:00'), ['00:10'], 'same'],
  ['the night of the long hour', longestNight, ['02:50'], 'next'],
])('%s', async (_, stored, steps, expected) => {
  // Starts at the entry's own date, as nothing is moved where the work ended before midnight.
  let { date } = stored
  const { result } = await renderHook(() => useStartDay(stored, day => (date = day)))
  for (const step of steps) {
    // Each step gets its own act, so that the hook renders in between and a later follow sees that
    // choose was called.
    await act(async () => {
      if (step === TICK || step === UNTICK) result.current.choose(step === TICK)
      else result.current.follow(step)
    })
  }
  const day = stored.referenceDate
  expect(dateToBackendString(date)).toBe(
    dateToBackendString(expected === 'next' ? day.plus({ days: 1 }) : day),
  )
})
