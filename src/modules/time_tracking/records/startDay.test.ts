import { act, renderHook } from '@testing-library/react-native'

import { dateToBackendString } from '@/core/dates'
import { ShiftModel } from '@/data/stores/attendance'

import { useStartDay } from './startDay'

/** An entry that counts for the 14th of April, and on which of its two days it begins. */
const entry = (date: string, clock_in: string, clock_out: string, minutes: number) =>
  new ShiftModel({
    date,
    day: Number(date.slice(-2)),
    reference_date: '2026-04-14',
    clock_in,
    clock_out,
    minutes,
  })

const evening = entry('2026-04-14', '20:00', '01:30', 330)
const night = entry('2026-04-15', '02:00', '04:30', 150)
const longNight = entry('2026-04-14', '21:00', '13:00', 960)
/** A new one, which goes on where the night's work has ended. */
const afterNight = entry('2026-04-15', '01:30', '01:30', 0)
/** The same where a month ends: it bears the number of the day for which it counts. */
const afterLastNight = new ShiftModel({
  ...afterNight.toJS(),
  date: '2026-05-01',
  day: 30,
  reference_date: '2026-04-30',
})
/** Nobody has clocked out of these, and it is nine in the morning. */
const running = new ShiftModel({ ...evening.toJS(), clock_in: '23:50', clock_out: null, minutes: 0 })
const forgotten = new ShiftModel({ ...running.toJS(), clock_in: '14:00' })
const morning = entry('2026-04-14', '08:00', '13:00', 300)
/** The clocks go back from three to two on the 25th of October: it ends in the second hour of that name. */
const longestNight = new ShiftModel({
  ...evening.toJS(),
  date: '2026-10-24',
  day: 24,
  reference_date: '2026-10-24',
  clock_out: '02:10',
  minutes: 430,
})

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-04-15T09:00') }))

const TICK = 'tick'
const UNTICK = 'untick'

test.each([
  ['an evening’s work, begun later', evening, ['21:00'], 14],
  ['begun after midnight', evening, ['00:10'], 15],
  ['begun when it ended, before a later end is given', evening, ['01:30'], 15],
  ['put back', evening, ['00:10', '20:00'], 14],
  ['begun in the afternoon after all', evening, ['00:10', '14:00'], 14],
  ['begun the morning before', evening, ['09:00'], 14],
  ['after midnight, but somebody knows better', evening, ['00:10', UNTICK, '00:20'], 14],
  ['a night’s work, begun later', night, ['05:00'], 15],
  ['begun before midnight', night, ['23:30'], 14],
  ['a night’s work until noon, begun an hour before its end', longNight, ['12:00'], 15],
  ['a new entry after the night', afterNight, ['02:00'], 15],
  ['one that was forgotten in the evening', afterNight, ['18:00'], 14],
  ['one of the next evening', afterNight, [TICK, '18:00'], 15],
  ['one that was forgotten on the last evening of a month', afterLastNight, ['18:00'], 30],
  ['what runs, begun after midnight', running, ['00:05'], 15],
  ['what runs since yesterday afternoon, begun that morning', forgotten, ['08:00'], 14],
  ['a day’s work', morning, ['00:10'], 14],
  ['in the night of the long hour', longestNight, ['02:50'], 25],
])('%s', async (_, stored, steps, expected) => {
  let { date } = stored
  const { result } = await renderHook(() => useStartDay(stored, day => (date = day)))
  for (const step of steps) {
    await act(async () => {
      if (step === TICK || step === UNTICK) result.current.choose(step === TICK)
      else result.current.follow(step)
    })
  }
  expect(dateToBackendString(date).slice(-2)).toBe(String(expected))
})
