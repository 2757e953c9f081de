import type { InconsistenciesQuery } from '@/data/graphql/generated/operations/Inconsistencies'
import type { ShiftModel } from '@/data/stores/attendance'

export type Inconsistency = NonNullable<
  InconsistenciesQuery['timeInsights']
>['inconsistenciesConnection']['nodes'][number]

export type InconsistencyType = `${Inconsistency['inconsistencyType']}`

interface InconsistencyEntry {
  /** That of the first inconsistency of its type. */
  id: number
  inconsistencyType: InconsistencyType
  attendanceShiftId: number | null
  /** Hours of work after which a break is due. */
  workedHour: number
  /** Minutes that a break has to last. */
  duration: number
}

/** What is wrong with one day: each type once, and how many there are in all. */
export interface ClockInInconsistencies {
  inconsistencyTypes: InconsistencyEntry[]
  total: number
}

/** How much of each type is wrong with one employee's timesheet. */
export type TTInconsistencies = Record<InconsistencyType | 'total', number>

export type InconsistencyRecord = ClockInInconsistencies | TTInconsistencies

/** By the day as "yyyy-MM-dd", or by the employee's id. */
export type InconsistencyMap = Map<string | number, InconsistencyRecord>

export const isClockInInconsistencies = (
  record: InconsistencyRecord | null | undefined,
): record is ClockInInconsistencies => Boolean(record && 'inconsistencyTypes' in record)

export const isTTInconsistencies = (
  record: InconsistencyRecord | null | undefined,
): record is TTInconsistencies => Boolean(record && 'missing_break_time' in record)

export function groupInconsistenciesByDate(
  id: number,
  map: InconsistencyMap,
  date: string,
  inconsistencyType: InconsistencyType,
  attendanceShiftId: number | null = null,
  metadata?: Inconsistency['metadata'],
): InconsistencyMap {
  const day = map.get(date) ?? { inconsistencyTypes: [], total: 0 }
  map.set(date, day)
  if (!isClockInInconsistencies(day)) return map

  day.total += 1
  if (!day.inconsistencyTypes.some(entry => entry.inconsistencyType === inconsistencyType)) {
    day.inconsistencyTypes.push({
      id,
      inconsistencyType,
      attendanceShiftId,
      workedHour: (metadata?.minimalWorkedMinutes ?? 0) / 60,
      duration: metadata?.requiredBreakMinutes ?? 0,
    })
  }
  return map
}

export function groupInconsistenciesByEmployeeId(
  map: InconsistencyMap,
  employeeId: number,
  inconsistencyType: InconsistencyType,
): InconsistencyMap {
  const employee = map.get(employeeId) ?? {
    missing_clock_in: 0,
    missing_clock_out: 0,
    missing_break_time: 0,
    insufficient_break_duration: 0,
    total: 0,
  }
  map.set(employeeId, employee)
  if (!isTTInconsistencies(employee)) return map

  if (inconsistencyType in employee) employee[inconsistencyType] += 1
  employee.total += 1
  return map
}

/** Whether all that is wrong with the shift's day is about this shift. */
export function checkShiftHasInconsistencies(shift: ShiftModel, byDate: InconsistencyMap): boolean {
  const day = byDate.get(shift.date.toISODate() ?? '')
  return (
    isClockInInconsistencies(day) &&
    day.inconsistencyTypes.every(({ attendanceShiftId }) => attendanceShiftId === shift.id)
  )
}
