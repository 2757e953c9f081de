/*
 * Tests how long shifts last and when they end, with the clock fixed and the default zone moved
 * about. Open shifts note in phone storage when and in which zone they were first seen, and later
 * models with the same id read their times by that note. The order in which models are built and
 * the clock is moved is therefore part of what is tested. The last tests cover day lists, new
 * shifts, work locations and answers to a recording.
 */
import { DateTime, Settings } from 'luxon'

import { phoneStorage } from '@/core/storage'
import { resetCache } from '@/data/graphql'
import { markEndedSession } from '@/data/http'

import { buildShiftFromOpenShift, isRecorded, OpenShiftModel, ShiftCollection, ShiftModel } from '.'

const at = (text: string) => DateTime.fromISO(text)

// The 50 seconds matter: durations must drop them, not round up to the next minute.
beforeEach(() => jest.useFakeTimers({ now: at('2024-03-10T15:35:50').toJSDate() }))
// Zone and storage outlive a test. Id 71 is used in several, and a first sight left behind would
// never be replaced, so it would decide the times of the next one.
afterEach(() => {
  jest.useRealTimers()
  Settings.defaultZone = 'system'
  phoneStorage.clearAll()
})

/** A closed shift of a day in March 2024 that counts for that day. */
const shift = (
  day: number,
  clockIn: string,
  minutes: number,
  more: ConstructorParameters<typeof ShiftModel>[0] = {},
) => {
  // The clock_out "closed" below is no time at all: it only marks the shift as ended, while the
  // end is worked out from clock_in and minutes.
  const date = `2024-03-${String(day).padStart(2, '0')}`
  return new ShiftModel({
    date,
    reference_date: date,
    day,
    clock_in: clockIn,
    clock_in_with_seconds: `${clockIn}:00`,
    clock_out: 'closed',
    minutes,
    workable: true,
    ...more,
  })
}

test.each([
  ['in the afternoon', shift(10, '14:00', 90), '10 15:30', false],
  ['over midnight', shift(10, '22:00', 180), '11 01:00', true],
  ['while the clocks go forward', shift(31, '01:30', 60), '31 03:30', false],
  [
    'after midnight, for the day before',
    shift(11, '00:30', 60, { reference_date: '2024-03-10' }),
    '11 01:30',
    true,
  ],
])('a shift %s ends when its minutes have passed', (_, worked, end, showsPlusOneDay) => {
  expect(worked.clockOut?.toFormat('dd HH:mm')).toBe(end)
  // The extra day is measured from reference_date: a shift begun at 00:30 on the 11th that counts
  // for the 10th shows it without crossing midnight itself.
  expect(worked.showPlusOneDay).toBe(showsPlusOneDay)
  expect(worked.duration).toBe(worked.get('minutes'))
})

test('a running shift grows by whole minutes and has no end', () => {
  const running = shift(10, '14:00', 0, { clock_out: null })
  expect([running.isOpen, running.duration, running.clockOut]).toEqual([true, 95, undefined])
  const open = new OpenShiftModel({ year: 2024, month: 3, day: 10, clock_in: '14:00:30', workable: true })
  expect(open.duration).toBe(95)
  expect(buildShiftFromOpenShift(open).toJS()).toMatchObject({
    date: '2024-03-10',
    clock_in: '14:00:30',
    clock_out: '15:35',
    minutes: 95,
  })
  // This start lies more than four minutes ahead of the phone's clock: the length stops at 0 and
  // the end moves up to the start, so it never comes before it.
  const begunByFastClock = new OpenShiftModel({ year: 2024, month: 3, day: 10, clock_in: '15:40:10' })
  expect(buildShiftFromOpenShift(begunByFastClock).toJS()).toMatchObject({ clock_out: '15:40', minutes: 0 })
})

test.each(['America/New_York', 'Europe/Athens', 'Asia/Tokyo'])(
  'a journey to %s makes the running shift no longer and no shorter',
  async zone => {
    const attributes = { id: 71, year: 2024, month: 3, day: 11, clock_in: '09:00:00', workable: true }
    const open = () => new OpenShiftModel(attributes)
    // It has the same id as the open shift, so both are read by one first sight.
    const listed = () => shift(11, '09:00', 0, { id: 71, clock_out: null })
    Settings.defaultZone = 'Europe/Madrid'
    jest.setSystemTime(at('2024-03-11T09:10').toJSDate())
    // Building this model is what notes Madrid as the zone of shift 71, so it has to happen before
    // the zone changes.
    expect(open().duration).toBe(10)
    await resetCache() // as for whoever signs out there, and in again here

    Settings.defaultZone = zone
    jest.setSystemTime(DateTime.fromISO('2024-03-11T15:00', { zone: 'Europe/Madrid' }).toJSDate())
    expect([open().duration, listed().duration]).toEqual([360, 360])
    expect([open().clockIn.toFormat('HH:mm'), listed().clockIn.toFormat('HH:mm')]).toEqual(['09:00', '09:00'])
    // The end is told in the shift's zone as well; in New York the phone's own clock shows 10:00
    // at that moment.
    expect(buildShiftFromOpenShift(open()).get('clock_out')).toBe('15:00')
    expect(new OpenShiftModel({ ...attributes, id: 72 }).zone.name).toBe(zone) // what begins there is of there
  },
)

// Each row gives the start, the moment of looking, the minutes between them and, if it differs
// from the start, when the phone first saw the shift. In the last row 02:50 must mean the first
// one of that night: at 02:05 after the change, the second was still to come.
test.each([
  ['an hour on', 'Europe/Madrid', '2026-10-25T02:20+02:00', '2026-10-25T02:20+01:00', 60],
  [
    'from the second twenty past two',
    'Europe/Madrid',
    '2026-10-25T02:20+01:00',
    '2026-10-25T02:40+01:00',
    20,
  ],
  ['over the change', 'Europe/Madrid', '2026-10-25T02:40+02:00', '2026-10-25T02:20+01:00', 40],
  ['over an hour that is left out', 'Europe/Madrid', '2026-03-29T01:50+01:00', '2026-03-29T03:10+02:00', 20],
  ['in New York', 'America/New_York', '2026-11-01T01:20-04:00', '2026-11-01T01:20-05:00', 60],
  [
    'where they change by half an hour',
    'Australia/Lord_Howe',
    '2026-04-05T01:40+11:00',
    '2026-04-05T01:40+10:30',
    30,
  ],
  [
    'seen first in the morning',
    'Europe/Madrid',
    '2026-10-24T22:00+02:00',
    '2026-10-25T08:00+01:00',
    660,
    '2026-10-25T07:00+01:00',
  ],
  [
    'begun at a terminal, and seen first after the change',
    'Europe/Madrid',
    '2026-10-25T02:50+02:00',
    '2026-10-25T02:10+01:00',
    20,
    '2026-10-25T02:05+01:00',
  ],
])(
  'in a night in which the clocks change, what runs lasts as long as it does: %s',
  (_, zone, begun, now, minutes, seen = begun) => {
    Settings.defaultZone = zone
    const { year, month, day } = DateTime.fromISO(begun, { setZone: true })
    // Drops the offset, as the model gets only the time on the wall: "02:20" alone fits two
    // moments of that night.
    const clock_in = begun.slice(11, 16)
    const look = (moment: string) => {
      jest.setSystemTime(at(moment).toJSDate())
      return new OpenShiftModel({ id: 71, year, month, day, clock_in }).duration
    }
    // The first look keeps the sight that settles which 02:20 is meant. Without it, a look an hour
    // later would take the second one and find 0 minutes instead of 60.
    look(seen)
    expect(look(now)).toBe(minutes)
  },
)

test('a day lists its shifts in order, work and breaks added up apart', () => {
  const pause = shift(5, '12:00', 30, { workable: false })
  const shifts = new ShiftCollection([
    shift(5, '12:30', 240),
    pause,
    shift(5, '08:00', 240),
    shift(6, '07:00', 60),
  ])
  // The shifts were added out of order, and the one of the 6th has to stay out.
  const day = shifts.forDate(at('2024-03-05'))
  expect(day.map(entry => entry.get('clock_in'))).toEqual(['08:00', '12:00', '12:30'])
  expect([ShiftModel.totalWorkedDuration(day), ShiftModel.totalBreakDuration(day)]).toEqual([480, 30])
  expect([ShiftModel.totalWorkedDuration([]), ShiftModel.totalBreakDuration([])]).toEqual([0, 0])
})

test('a new shift begins and ends where the last one ended, else now', () => {
  const day = { day: 10, employeeId: 4002, date: '2024-03-10', referenceDate: '2024-03-10' }
  expect(ShiftModel.buildNewShift(day)).toMatchObject({ clock_in: '15:35', clock_out: '15:35', minutes: 0 })
  expect(ShiftModel.buildNewShift({ ...day, clockIn: '12:00' })).toMatchObject({ clock_out: '12:00' })
})

test('of a work location, null is what the platform said and false that it said nothing', () => {
  expect([
    shift(1, '08:00', 1).locationType,
    shift(1, '08:00', 1, { location_type: null }).locationType,
  ]).toEqual([false, null])
  expect(shift(1, '08:00', 1, { location_type: null }).isValidLocationType).toBe(false)
  expect(shift(1, '08:00', 1, { location_type: 'office' }).isValidLocationType).toBe(true)
})

// An empty body counts as recorded, but an empty object or list doesn't. An id is no proof either,
// once errors are named or the session has ended.
test.each([
  [true, undefined],
  [true, ''],
  [true, { id: 1 }],
  [true, { id: 1, errors: [] }],
  [true, { status: 'recorded' }],
  [true, [{ clock_in: '09:00' }]],
  [true, 'OK'],
  [false, {}],
  [false, []],
  [false, { error: 'Sign in first' }],
  [false, { id: 1, errors: ['no'] }],
  [false, markEndedSession({ id: 1 })],
])('%s: it is recorded when the platform answers %j', (isDone, answer) => {
  expect(isRecorded(answer)).toBe(isDone)
})
