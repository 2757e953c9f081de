import { ShiftCollection, ShiftModel } from '@/data/stores/attendance'

import { buildEntry } from './buildEntry'
import { isInFuture } from './isInFuture'
import { findSettled } from './useUpdateShiftInconsistencies'

const DAY = '2024-03-12'
beforeEach(() => jest.useFakeTimers({ now: new Date(`${DAY}T10:00:00`) }))
afterEach(() => jest.useRealTimers())

const params = { periodYear: 2024, periodMonth: 3, shiftsDay: 12 }
const build = (given: object, listed = new ShiftCollection()) =>
  buildEntry({ ...params, ...given }, listed, 7).toJS()

test('a new entry goes on where the day’s last one ended, after midnight too', () => {
  expect(build({})).toMatchObject({ clock_in: '10:00', clock_out: '10:00', date: DAY, reference_date: DAY })

  const evening = { date: DAY, reference_date: DAY, day: 12 }
  const nightShift = new ShiftModel({ ...evening, clock_in: '22:00', clock_out: '02:00', minutes: 240 })
  const afterNight = {
    clock_in: '02:00',
    clock_out: '02:00',
    date: '2024-03-13',
    reference_date: DAY,
    day: 12,
  }
  expect(build({ previousShift: nightShift })).toMatchObject(afterNight)

  const lateBreak = new ShiftModel({ ...evening, date: '2024-03-13', clock_in: '02:00', clock_out: '02:30' })
  expect(build({ previousShift: lateBreak })).toMatchObject({
    ...afterNight,
    clock_in: '02:30',
    clock_out: '02:30',
  })
})

test('what is typed into the form does not show in the list that it was opened from', () => {
  const listed = new ShiftCollection([{ id: 1, date: DAY, clock_in: '09:00' }])
  const entry = buildEntry({ ...params, shiftId: 1 }, listed, 7)
  entry.set({ clock_in: '08:00' })
  expect([entry.id, listed.get(1)?.get('clock_in')]).toEqual([1, '09:00'])
})

test.each([
  ['09:00', '10:00', false],
  ['10:01', '10:01', true],
  ['09:00', '10:01', true],
  ['09:00', '08:00', true], // an end before the beginning is tomorrow's
  ['09:00', null, false],
])('from %s to %s lies in the future: %s', (clock_in, clock_out, expected) => {
  expect(isInFuture(new ShiftModel({ date: DAY, clock_in, clock_out }))).toBe(expected)
})

test.each([
  [['insufficient_break_duration', 'missing_clock_out'], 'work', 'missing_clock_out'],
  [['missing_clock_out'], 'break', undefined],
  [['missing_break_time'], 'break', 'missing_break_time'],
  [['missing_break_time'], 'work', undefined],
  [['insufficient_break_duration'], 'work', 'insufficient_break_duration'],
] as const)('on a day with %j, saved %s settles %s', (types, kind, expected) => {
  const found = types.map((inconsistencyType, id) => ({
    id,
    inconsistencyType,
    attendanceShiftId: null,
    workedHour: 0,
    duration: 0,
  }))
  expect(findSettled(found, kind === 'work')?.inconsistencyType).toBe(expected)
})
