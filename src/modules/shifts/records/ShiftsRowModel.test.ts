/*
 * Checks under which days a row files its shifts, and in which order orderShifts returns them.
 */
import { plannedShift } from '@/data/stores/testing/plannedShift'

import { orderShifts, ShiftsRowModel } from './ShiftsRowModel'

const rowWith = (shifts: ReturnType<typeof plannedShift>[]) =>
  ShiftsRowModel.buildFromGraphQL({
    id: 7,
    access: null,
    leaves: [],
    location: null,
    permissions: null,
    planningVersions: [],
    restDays: [],
    shifts,
  })

test('a shift lies on the day that it begins on, and on both when it counts for both', () => {
  // Shifts 3 and 5 share this night, but only 5 is flagged as overnight, so only 5 shows up on the
  // 17th too.
  const night = ['2026-03-16T22:00:00+01:00', '2026-03-17T06:00:00+01:00'] as const
  const row = rowWith([
    plannedShift('2026-03-17T08:00:00+01:00', '2026-03-17T12:00:00+01:00', { id: 1 }),
    plannedShift('2026-03-17T08:00:00+01:00', '2026-03-17T10:00:00+01:00', { id: 2 }),
    plannedShift(...night, { id: 3 }),
    // Told in another zone, its text would come last.
    plannedShift('2026-03-17T13:00:00+09:00', '2026-03-17T16:00:00+09:00', { id: 4 }),
    plannedShift(...night, { id: 5, isOvernightByCalendarDay: true }),
    plannedShift('2026-03-17T20:00:00+01:00', '2026-03-17T22:00:00+01:00', {
      id: 6,
      isOvernightByCalendarDay: true,
    }),
  ])
  const idsOn = (date: string) => orderShifts(row, date).map(({ id }) => id)
  // On the 17th, 5 began the evening before, and 4 begins at 05:00 in +01:00. 2 and 1 both begin
  // at 08:00, but 2 ends first. 6 is flagged, yet listed once.
  expect([idsOn('2026-03-16'), idsOn('2026-03-17'), idsOn('2026-03-18')]).toEqual([
    [3, 5],
    [5, 4, 2, 1, 6],
    [],
  ])
})
