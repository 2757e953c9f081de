/*
 * Checks the break rules on made-up days, with the clock held at 16:00 so that running entries
 * have a known length. The helpers build a setting, entries of work and breaks, and the errors
 * expected of them; each case passes these to `validateBreakDurationRules` and compares the whole
 * list, order included.
 */
import { ShiftModel } from '@/data/stores/attendance'

import { type BreakSetting, validateBreakDurationRules } from './validateBreakDurationRules'

/**
 * `periodLength` is given here in hundredths of an hour but comes back in minutes: 600 becomes 600
 * * 60 / 100 = 360.
 */
const rule = (periodLength: number, minimalDuration: number) => ({
  id: periodLength,
  periodLength,
  minimalDuration,
})

const setting = (given: Partial<BreakSetting> = {}): BreakSetting => ({
  id: 1,
  restTime: true,
  manualBreaks: true,
  automaticBreaks: false,
  baseMinimalDuration: 0,
  attendanceBreakDurationRules: [rule(600, 30)],
  ...given,
})

const entry = (id: number | undefined, clock_in: string, clock_out: string | null, workable = true) =>
  new ShiftModel({ id, date: '2024-03-12', clock_in, clock_out, workable })
const pause = (id: number, clock_in: string, clock_out: string | null) =>
  entry(id, clock_in, clock_out, false)

const restTime = (periodLength: number, minimalDuration: number, shiftId: number) => ({
  error: 'rest_time',
  periodLength,
  minimalDuration,
  shiftId,
})

beforeEach(() => jest.useFakeTimers({ now: new Date('2024-03-12T16:00:00') }))

describe('a day as it stands', () => {
  // Work of 240 + 135 = 375 minutes passes the 360 with the third entry, while the break gives 15
  // of the 30 minutes asked for.
  const longDay = [entry(1, '09:00', '13:00'), pause(2, '13:00', '13:15'), entry(3, '13:15', '15:30')]

  // In the case of two rules, the first entry reaches 360 minutes and the third brings the total
  // to 560, past 540. The first rule still holds then, but is already in the list and isn't added
  // again.
  test.each([
    [
      'asks for the rest that is missing, and names the work that made it due',
      longDay,
      {},
      [restTime(360, 30, 3)],
    ],
    [
      'tells short breaks first',
      longDay,
      { baseMinimalDuration: 20 },
      [{ error: 'break_minimum', minimalDuration: 20, shiftId: 2 }, restTime(360, 30, 3)],
    ],
    [
      'is content with enough rest',
      [entry(1, '09:00', '13:00'), pause(2, '13:00', '13:30'), entry(3, '13:30', '16:00')],
      { baseMinimalDuration: 20 },
      [],
    ],
    [
      'tells each rule once',
      [entry(1, '06:00', '12:00'), pause(2, '12:00', '12:20'), entry(3, '12:20', '15:40')],
      { attendanceBreakDurationRules: [rule(600, 30), rule(900, 45)] },
      [restTime(360, 30, 1), restTime(540, 45, 3)],
    ],
    ['counts what runs up to now', [entry(1, '09:00', null)], {}, [restTime(360, 30, 1)]],
    ['counts nothing in the first minute', [entry(1, '16:00:05', null)], {}, []],
    ['counts nothing that began by a clock that was ahead', [entry(1, '16:05', null)], {}, []],
    ['counts on over midnight', [entry(1, '20:00', '02:30')], {}, [restTime(360, 30, 1)]],
    ['asks for nothing without rules for rest', longDay, { restTime: false, baseMinimalDuration: 20 }, []],
  ])('%s', (_name, entries, given, errors) => {
    expect(validateBreakDurationRules(entries, setting(given))).toEqual(errors)
  })
})

test('an entry that is being saved counts in place of its earlier form, and breaks are no work', () => {
  // Saved until 15:10, the third entry makes 240 + 115 = 355 minutes; until 15:15 it makes exactly
  // 360, which is enough to make rest due. Were its earlier form counted too, both would be over.
  const day = [entry(1, '09:00', '13:00'), pause(2, '13:00', '13:15'), entry(3, '13:15', '15:00')]
  expect(validateBreakDurationRules(day, setting(), entry(3, '13:15', '15:10'))).toEqual([])
  expect(validateBreakDurationRules(day, setting(), entry(3, '13:15', '15:15'))).toEqual([
    restTime(360, 30, 0),
  ])
  expect(validateBreakDurationRules([], setting(), entry(undefined, '09:00', '15:00'))).toHaveLength(1)

  const shortest = setting({ baseMinimalDuration: 15 })
  expect(validateBreakDurationRules(day, shortest, pause(9, '15:00', '15:10'))).toEqual([
    { error: 'break_minimum', minimalDuration: 15, shiftId: 9 },
  ])
  // Five minutes are fewer than 15, but a break without an end isn't measured yet.
  expect(validateBreakDurationRules(day, shortest, pause(9, '15:55', null))).toEqual([])
})

test('a break from 02:30 to 02:05 is a short one in the night in which the clocks go back', () => {
  // The hour from two to three comes twice, so this lasts 30 + 5 = 35 minutes. That satisfies a
  // minimum of 35 and falls short of 36.
  const night = { date: '2024-10-27', workable: false, clock_in: '02:30', clock_out: '02:05' }
  const checkFor = (baseMinimalDuration: number) =>
    validateBreakDurationRules([new ShiftModel(night)], setting({ baseMinimalDuration }))
  expect([checkFor(35).length, checkFor(36).length]).toEqual([0, 1])
})
