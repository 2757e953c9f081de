/*
 * Checks two rules for how a shift is drawn: which hours ShiftTime shows for a given day, and
 * which colour getColor picks. The first is a table of cases rendered one by one, the second calls
 * the function directly.
 */
import { render, screen } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { initializeI18n } from '@/core/i18n'
import { PlannedShiftModel, ShiftConflictModel } from '@/data/stores/planning'
import { plannedShift } from '@/data/stores/testing/plannedShift'

import { StatsCollection } from '../records/StatsCollection'
import { getColor } from './shiftsColors'
import { ShiftTime } from './ShiftTime'

// The +1d mark is a translated text, so the translations must be there before the first render.
beforeAll(() => initializeI18n())

const monday = DateTime.fromISO('2026-03-16')
const tuesday = monday.plus({ days: 1 })
/**
 * Begins on Monday at 22:00 and ends on Tuesday at 06:00, so both dates above touch it.
 */
const night = ['2026-03-16T22:00:00+01:00', '2026-03-17T06:00:00+01:00'] as const
const day = ['2026-03-16T08:00:00+01:00', '2026-03-16T12:30:00+01:00'] as const

/**
 * Without a day the shift stands by itself and is told whole, even if it counts for both days.
 */
interface Shown {
  on?: DateTime
  nightShiftWeekBefore?: boolean
  isOvernightByCalendarDay?: boolean
}

// Take the night that counts for both days, shown on Tuesday: it didn't start that day, so the
// start becomes "...", but it ends then, so 06:00 stays. Being cut off, it gets no +1d.
test.each<[string, readonly [string, string], Shown, string]>([
  ['a day shift', day, { on: monday }, '08:00 - 12:30'],
  ['a night on its first day', night, { on: monday }, '22:00 - 06:00 +1d'],
  ['one that began before the week', night, { on: tuesday, nightShiftWeekBefore: true }, '... - 06:00'],
  ['one of both days, on the first', night, { on: monday, isOvernightByCalendarDay: true }, '22:00 - ...'],
  ['the same on the second', night, { on: tuesday, isOvernightByCalendarDay: true }, '... - 06:00'],
  ['the same by itself', night, { isOvernightByCalendarDay: true }, '22:00 - 06:00 +1d'],
])('%s reads as what lies on the day', async (_case, [startAt, endAt], { on, ...flags }, text) => {
  const shift = new PlannedShiftModel(
    plannedShift(startAt, endAt, { isOvernightByCalendarDay: flags.isOvernightByCalendarDay }),
  )
  await render(<ShiftTime shift={shift} date={on} nightShiftWeekBefore={flags.nightShiftWeekBefore} />)
  expect(screen.getByText(text)).toBeOnTheScreen()
})

test('a conflict shows before any colour, and a colour that nobody can choose is none', () => {
  const colorOf = (color: string | null, stats = new StatsCollection()) =>
    getColor(new PlannedShiftModel(plannedShift(...day, { id: 5, color })), stats)
  // The id must equal the 5 of the shift above, since conflicts are found by shift id.
  const conflict = new ShiftConflictModel({
    id: 5,
    conflictingLeavesIds: [],
    conflictingRestDaysIds: [],
    conflictingShiftsIds: [],
    employeeId: 7,
    startAt: day[0],
  })
  // 123456 isn't in the palette, so it falls back to the same grey as null.
  const [chosen, none, unknown] = [colorOf('4BC0A4'), colorOf(null), colorOf('123456')]
  expect(chosen).toBe('#4BC0A4')
  expect(unknown).toBe(none)
  expect([chosen, none]).not.toContain(colorOf('4BC0A4', new StatsCollection([conflict])))
})
