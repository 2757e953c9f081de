/*
 * Checks the grouping of inconsistencies together with the copies made from it, without rendering
 * anything. Findings go one by one into a map, as the hook does it, and the map's records are then
 * read back as counts, as a shift's mark and as English texts.
 */
import { ShiftModel } from '@/data/stores/attendance'

import {
  checkShiftHasInconsistencies,
  groupInconsistenciesByDate,
  groupInconsistenciesByEmployeeId,
  type InconsistencyMap,
} from './grouping'
import { getInconsistenciesCalloutCopies } from './copies'

const DAY = '2024-03-12'
const shift = (id: number) => new ShiftModel({ id, date: DAY })

test('a day tells each type once, and points at a shift only when all of it is about that one', () => {
  const map: InconsistencyMap = new Map()
  groupInconsistenciesByDate(11, map, DAY, 'missing_clock_out', 1)
  groupInconsistenciesByDate(12, map, DAY, 'missing_clock_out', 2)
  expect(map.get(DAY)?.total).toBe(2)
  expect(checkShiftHasInconsistencies(shift(1), map)).toBe(true)
  // The second finding only raised the total. The entry for its type keeps shift 1 from the first,
  // so shift 2 isn't pointed at.
  expect(checkShiftHasInconsistencies(shift(2), map)).toBe(false)

  // 360 minutes are kept as 360 / 60 = 6 hours, the 30 as they are.
  groupInconsistenciesByDate(13, map, DAY, 'missing_break_time', null, {
    minimalWorkedMinutes: 360,
    requiredBreakMinutes: 30,
  })
  // The new entry belongs to no shift, and one such entry is enough to fail the check for shift 1.
  expect(checkShiftHasInconsistencies(shift(1), map)).toBe(false)
  expect(getInconsistenciesCalloutCopies(map.get(DAY)).map(({ description }) => description)).toEqual([
    'There is an unresolved shift',
    'After 6 hours of work a 30-minute break is required',
  ])
})

test('an employee is told how much is wrong, in a fixed order', () => {
  const map: InconsistencyMap = new Map()
  // Clock-out goes in first, yet clock-in has to come out first.
  for (const type of ['missing_clock_out', 'missing_clock_in', 'missing_clock_in'] as const)
    groupInconsistenciesByEmployeeId(map, 7, type)
  expect(map.get(7)).toMatchObject({ missing_clock_in: 2, missing_clock_out: 1, total: 3 })
  expect(getInconsistenciesCalloutCopies(map.get(7)).map(({ title }) => title)).toEqual([
    'Missing clock in',
    'Missing clock out',
  ])
})
