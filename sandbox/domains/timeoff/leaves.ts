import { daysBetween, daysFromToday, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import type { Employee } from '../people/records'
import { people } from '../people/state'
import { isWorkingDay } from './calendar'
import { describeIllnesses } from './certificates'
import { submitLeave } from './leaveApproval'
import { allowanceFor, timeoffPolicies } from './policies'
import type { Allowance, Leave } from './records'

type Caller = { platform: Platform }

const HOURS_OF_A_DAY = 8

const NEW_LEAVE = {
  start_time: null,
  finish_time: null,
  hourly: false,
  hours_amount_in_cents: null,
  half_day: null,
  description: '',
  approved: true,
  delegated_approver: null,
  leave_confirmation_fields: {},
  skip_eau_check: null,
  approval_flow_id: null,
}

export const leaveState = defineState(platform => {
  const leaves = new Table<Leave>(5601)
  const { employees, personas } = people(platform)
  const { types } = timeoffPolicies(platform)
  const { bakery } = company(platform)
  const typeOf = (identifier: string) => types.find(type => type.identifier === identifier)?.id ?? 0
  const updated_at = platform.now().toISOString()
  const take = (
    employee: Employee,
    identifier: string,
    from: number,
    to: number,
    more: Partial<Leave> = {},
  ) =>
    leaves.add({
      ...NEW_LEAVE,
      employee_id: employee.id,
      leave_type_id: typeOf(identifier),
      start_on: daysFromToday(platform, from),
      finish_on: daysFromToday(platform, to),
      updated_at,
      ...more,
    })

  /** Nobody is off on a weekend: what would begin on one begins on the Monday after it. */
  const outsideWeekends = (days: number) => {
    const { weekday } = localNow(platform).plus({ days })
    return weekday > 5 ? days + 8 - weekday : days
  }
  const [lately, soon, later] = [outsideWeekends(-20), outsideWeekends(20), outsideWeekends(60)]

  const signIn = new Map(personas.map(({ email, key }) => [email, key]))
  for (const [index, employee] of employees.all.entries()) {
    const key = signIn.get(employee.email)
    if (key) {
      // The studio's people and these two have asked for nothing yet.
      if (employee.company_id !== bakery.id || key === 'gone' || key === 'reader') continue
      // One of each group that the list shows.
      take(employee, 'holiday', -75, -71)
      take(employee, 'doctors_appointment', lately, lately, {
        hourly: true,
        hours_amount_in_cents: 250,
        start_time: '10:00',
      })
      take(employee, 'holiday', 34, 45)
      submitLeave(platform, employee, take(employee, 'holiday', soon, outsideWeekends(soon + 1)))
      take(employee, 'holiday', later, later, {
        half_day: 'end_of_day',
        approved: false,
        description: 'Concert',
      })
      if (key === 'ill') {
        for (const { daysAgo, ...illness } of describeIllnesses(platform)) {
          take(employee, 'sick', -daysAgo, -daysAgo, illness)
        }
      }
      if (key !== 'leaves') continue
      // Ill until further notice, working from home meanwhile, and away for good in the end.
      take(employee, 'sick', -3, 0, { finish_on: null, finish_on_natural: daysFromToday(platform, 4) })
      take(employee, 'wfh', 0, 0)
      take(employee, 'holiday', 50, 50, { half_day: 'beggining_of_day' })
      take(employee, 'custom', 200, 200, { finish_on: null })
      take(employee, 'holiday', -40, -39, { approved: null }) // over before anybody decided: in no group
    } else if (index % 11 === 3) {
      // Somebody is always away, and one would like to be.
      take(employee, index % 2 ? 'holiday' : 'sick', -2, 3, { approved: index === 25 ? null : true })
    }
  }
  // Nobody was away before they began.
  for (const { id, employee_id, start_on } of leaves.all)
    if (start_on < (employees.get(employee_id)?.hired_on ?? '')) leaves.remove(id)
  return { leaves }
})

/** One without an end counts up to the day on which it is expected to end, or takes what is left of its year. */
const daysOf = ({ start_on, finish_on, finish_on_natural }: Leave) =>
  daysBetween(start_on, finish_on ?? finish_on_natural ?? `${start_on.slice(0, 4)}-12-31`)

export const covers = ({ start_on, finish_on }: Leave, date: string) =>
  start_on <= date && (finish_on === null || date <= finish_on)

const perDay = ({ hours_amount_in_cents, half_day }: Leave) => ({
  hours:
    hours_amount_in_cents === null
      ? half_day
        ? HOURS_OF_A_DAY / 2
        : HOURS_OF_A_DAY
      : hours_amount_in_cents / 100,
  days: hours_amount_in_cents === null ? (half_day ? 0.5 : 1) : hours_amount_in_cents / 100 / HOURS_OF_A_DAY,
})

/** What a leave costs, by year, because every year has a pot of its own. Only working days count. */
export function usedUnits(from: Caller, leave: Leave) {
  const employee = people(from).employees.get(leave.employee_id)
  const used = { days: {} as Record<string, number>, hours: {} as Record<string, number> }
  const { days, hours } = perDay(leave)
  for (const date of daysOf(leave)) {
    if (!employee || !isWorkingDay(from, employee, date)) continue
    const year = date.slice(0, 4)
    used.days[year] = (used.days[year] ?? 0) + days
    used.hours[year] = (used.hours[year] ?? 0) + hours
  }
  return used
}

export const leavesOf = (from: Caller, employeeId: number) =>
  leaveState(from).leaves.filter(({ employee_id }) => employee_id === employeeId)

/** To the hundredth, as the platform counts: otherwise three days of 7.6 hours leave 1.2000000000000028 of 24. */
export const inHundredths = (units: number) => Math.round(units * 100) / 100

/** What somebody has taken out of an allowance in a year, with what they have asked for. */
export function usedFrom(
  from: Caller,
  employeeId: number,
  allowance: Allowance,
  year: number,
  except?: Leave,
) {
  const used = leavesOf(from, employeeId)
    .filter(
      leave =>
        leave !== except &&
        leave.approved !== false &&
        allowanceFor(from, leave.leave_type_id, leave.start_on)?.id === allowance.id,
    )
    .map(leave => usedUnits(from, leave)[allowance.allowance_type][String(year)] ?? 0)
  return inHundredths(used.reduce((total, units) => total + units, 0))
}

/** Minutes of a working day that somebody is off with leave, as far as it is approved. */
export function minutesOff(from: Caller, employee: Employee, date: string) {
  return leavesOf(from, employee.id)
    .filter(leave => leave.approved === true && covers(leave, date))
    .filter(({ leave_type_id }) => !timeoffPolicies(from).types.get(leave_type_id)?.workable)
    .reduce((total, leave) => total + perDay(leave).hours * 60, 0)
}
