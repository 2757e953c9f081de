import { day, localNow, ZONE } from '../../core/dates'
import type { Platform } from '../../core/platform'
import type { Employee } from '../people/records'
import { plannedMinutes } from '../planning/state'
import { isWorkingDay } from '../timeoff/calendar'
import { minutesOff } from '../timeoff/leaves'
import { overtimeState } from './overtime'
import { settingOn } from './settings'
import { shiftsOf } from './shifts'

type Caller = { platform: Platform }

const WORKING_DAY = 8 * 60

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

const closedOn = (from: Caller, { id }: Employee, date: string, workable: boolean) =>
  sum(
    shiftsOf(from, id)
      .filter(
        shift => shift.reference_date === date && shift.workable === workable && shift.clock_out !== null,
      )
      .map(({ minutes }) => minutes),
  )

/** What was worked on a day, without the stretch that still runs. */
export const trackedMinutes = (from: Caller, employee: Employee, date: string) =>
  closedOn(from, employee, date, true)

export const breakMinutes = (from: Caller, employee: Employee, date: string) =>
  closedOn(from, employee, date, false)

/** What the work schedule expects. */
export const expectedMinutes = (from: Caller, employee: Employee, date: string) =>
  isWorkingDay(from, employee, date) ? WORKING_DAY : 0

/** What is planned, or else expected, without what somebody has off. */
export const estimatedMinutes = (from: Caller, employee: Employee, date: string) =>
  Math.max(
    0,
    (plannedMinutes(from, employee, date) ?? expectedMinutes(from, employee, date)) -
      minutesOff(from, employee, date),
  )

/** Overtime counts only once it is approved, where the company asks for that. */
export function unapprovedMinutes(from: Caller, employee: Employee, date: string) {
  if (!settingOn(from, employee, date)?.overtime_authorization) return 0
  const approved = overtimeState(from).requests.filter(
    request => request.employee_id === employee.id && request.date === date && request.status === 'approved',
  )
  const allowed =
    estimatedMinutes(from, employee, date) + sum(approved.map(({ hours_amount }) => hours_amount * 60))
  return Math.max(0, Math.round(trackedMinutes(from, employee, date) - allowed))
}

/** The difference to the estimate, for days that are over. */
export function balanceMinutes(from: Caller, employee: Employee, date: string) {
  if (date >= day(localNow(from, ZONE))) return 0
  return trackedMinutes(from, employee, date) - estimatedMinutes(from, employee, date)
}
