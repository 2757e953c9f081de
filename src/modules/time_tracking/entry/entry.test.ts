/*
 * Pins down how a new entry is prefilled, when an entry counts as lying in the future, and when a
 * finding about a day counts as settled. The clock stands at 10:00 on 12 March 2024 before each
 * test, and the expected times are worked out from that. The test about the clock change moves it
 * to a night in October.
 */
import { ShiftCollection, ShiftModel } from '@/data/stores/attendance'

import { buildEntry } from './buildEntry'
import { isInFuture } from './isInFuture'
import { isSettled } from './isSettled'

const DAY = '2024-03-12'
// Without an offset the string is read as local time, so a new entry begins at 10:00 in whichever
// zone the tests run.
beforeEach(() => jest.useFakeTimers({ now: new Date(`${DAY}T10:00:00`) }))
afterEach(() => jest.useRealTimers())

const params = { periodYear: 2024, periodMonth: 3, shiftsDay: 12 }
const build = (given: object, listed = new ShiftCollection()) =>
  buildEntry({ ...params, ...given }, listed, 7).toJS()

test('a new entry goes on where the day’s last one ended, after midnight too', () => {
  expect(build({})).toMatchObject({ clock_in: '10:00', clock_out: '10:00', date: DAY, reference_date: DAY })

  const evening = { date: DAY, reference_date: DAY, day: 12 }
  // From 22:00 to 02:00 are four hours, hence 240 minutes. The end falls on the 13th while the
  // shift still belongs to the 12th, so the next entry needs the later date with the old
  // reference_date.
  const nightShift = new ShiftModel({ ...evening, clock_in: '22:00', clock_out: '02:00', minutes: 240 })
  const afterNight = {
    clock_in: '02:00',
    clock_out: '02:00',
    date: '2024-03-13',
    reference_date: DAY,
    day: 12,
  }
  expect(build({ previousShift: nightShift })).toMatchObject(afterNight)
  // A request names only its date: the entry would vanish from the day on which it was asked for.
  expect(build({ previousShift: nightShift, editRequestType: 'create_shift' })).toMatchObject({
    clock_in: '10:00',
    date: DAY,
    reference_date: DAY,
  })

  // This one already has the 13th as its date, and its end is later than its beginning. The next
  // entry must therefore stay on the 13th and not move on by another day.
  const lateBreak = new ShiftModel({ ...evening, date: '2024-03-13', clock_in: '02:00', clock_out: '02:30' })
  expect(build({ previousShift: lateBreak })).toMatchObject({
    ...afterNight,
    clock_in: '02:30',
    clock_out: '02:30',
  })
})

// The form must edit a copy: the listed entry keeps 09:00 while the form's entry, with the same
// id, says 08:00.
test('what is typed into the form does not show in the list that it was opened from', () => {
  const listed = new ShiftCollection([{ id: 1, date: DAY, clock_in: '09:00' }])
  const entry = buildEntry({ ...params, shiftId: 1 }, listed, 7)
  entry.set({ clock_in: '08:00' })
  expect([entry.id, listed.get(1)?.get('clock_in')]).toEqual([1, '09:00'])
})

// The comparison is strict: an end at 10:00 is not ahead of a clock at 10:00, one at 10:01 is.
// Without an end the beginning stands in for it, so 09:00 with null is past.
test.each([
  ['09:00', '10:00', false],
  ['10:01', '10:01', true],
  ['09:00', '10:01', true],
  ['09:00', '08:00', true], // an end before the beginning is tomorrow's
  ['09:00', null, false],
])('from %s to %s lies in the future: %s', (clock_in, clock_out, expected) => {
  expect(isInFuture(new ShiftModel({ date: DAY, clock_in, clock_out }))).toBe(expected)
})

// The hour from two to three happens twice in this night. The clock shows 02:10 for the second
// time, which is 01:10 UTC. 02:50 is taken from the first round, 00:50 UTC, and is past; 02:05
// after 02:40 must be from the second, 01:05 UTC, also past; 03:00 is 02:00 UTC and ahead.
test.each([
  ['02:40', '02:50', false],
  ['02:40', '02:05', false], // over the change
  ['02:40', '03:00', true],
])('just after the clocks went back from three to two, from %s to %s lies in the future: %s', (...times) => {
  jest.setSystemTime(new Date('2026-10-25T02:10+01:00'))
  const [clock_in, clock_out, expected] = times
  expect(isInFuture(new ShiftModel({ date: '2026-10-25', clock_in, clock_out }))).toBe(expected)
})

/**
 * The totals must come from minutes and not from the two times: 08:00 to 23:59 would be 959
 * minutes, yet the case with 300 has to stay below the 360 at which a break is due.
 */
const work = (clock_in: string, minutes: number, given: object = {}) =>
  new ShiftModel({ id: 1, workable: true, clock_in, clock_out: '23:59', minutes, ...given })
const pause = (minutes: number) => work('12:00', minutes, { id: 2, workable: false })
const unended = { clock_out: null }
const endedByPlatform = { automatic_clock_out: true }

test.each([
  ['a note on a shift without an end', 'missing_clock_out', [work('09:00', 0, unended)], undefined, false],
  [
    'a note on one that the platform ended',
    'missing_clock_out',
    [work('09:00', 899, endedByPlatform)],
    undefined,
    false,
  ],
  ['an end for that', 'missing_clock_out', [work('09:00', 480, endedByPlatform)], 1, true],
  ['the day’s first work', 'missing_clock_in', [work('09:00', 480)], undefined, true],
  ['a break on a day without work', 'missing_clock_in', [pause(30)], undefined, false],
  ['a break of ten minutes', 'missing_break_time', [work('08:00', 480), pause(10)], undefined, false],
  ['one of half an hour', 'missing_break_time', [work('08:00', 480), pause(30)], undefined, true],
  ['an end before a break was due', 'missing_break_time', [work('08:00', 300)], undefined, true],
  [
    'one of two short breaks made longer',
    'insufficient_break_duration',
    [pause(30), pause(10)],
    undefined,
    false,
  ],
  ['both', 'insufficient_break_duration', [pause(30), pause(45)], undefined, true],
] as const)('%s and "%s"', (_name, inconsistencyType, shifts, endedShiftId, expected) => {
  // A break is due from 360 worked minutes on and has to last 30. So 480 minutes with a break of
  // 10 settle nothing, while 300 minutes settle it without a break.
  const metadata = { minimalWorkedMinutes: 360, requiredBreakMinutes: 30 }
  const finding = {
    inconsistencyType: inconsistencyType,
    attendanceShiftId: null,
    metadata,
  }
  expect(isSettled(finding, shifts, endedShiftId)).toBe(expected)
})
