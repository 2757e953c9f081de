/*
 * Answers what timesheets ask about months and days, working the figures out on request from the
 * per-day functions of `./days` and storing nothing. For a period, it first settles whose
 * timesheet is meant and whether the caller may see it, then the month, and then maps over its
 * days. The id of a period carries employee and month, so both can be read back without a lookup.
 */
import type {
  CalendarDayModel,
  PeriodModel,
  PresenceModel,
  ScheduleDistributionModel,
  WorkScheduleModel,
} from '@/data/stores/attendance'
import { DateTime } from 'luxon'
import type { AppRecord } from '../../core/appRecord'
import { found, refuse } from '../../core/answer'
import { day, localNow } from '../../core/dates'
import type { Call, Routes } from '../../core/domain'
import type { Employee } from '../people/records'
import { colleagues } from '../people/directory'
import { mayManage } from '../rights/relation'
import {
  balanceMinutes,
  breakMinutes,
  estimatedMinutes,
  expectedMinutes,
  trackedMinutes,
  unapprovedMinutes,
} from './days'
import { plannedMinutes } from '../planning/state'
import { isWorkingDay } from '../timeoff/calendar'
import { openShiftOf } from './shifts'

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/** Whose timesheet the caller asks for: their own unless they say otherwise. */
export function subjectOf(call: Call, field = 'employee_id'): Employee {
  // Only a named employee goes through the rights check; the caller's own record is returned at
  // once. The calendar route passes `id`, since its query names the employee that way.
  const id = call.query.number(field)
  return id === undefined ? call.me.employee : findSubject(call, id)
}

function findSubject(call: Call, id: number): Employee {
  const employee = found(
    colleagues(call).find(candidate => candidate.id === id),
    'employee',
  )
  return mayManage(call, employee) ? employee : refuse(403, 'You may not see this timesheet')
}

/** A period is a month of one employee, and its id says which: `4002` in March 2026 is 40022603. */
const periodId = (employee: Employee, month: DateTime) =>
  employee.id * 10_000 + (month.year % 100) * 100 + month.month

export function readPeriodId(id: number) {
  // For 40022603 the remainder 2603 gives year 26 and month 3, and the division gives employee
  // 4002. The id holds two digits of the year, so it reads back right only from 2000 to 2099.
  const month = DateTime.fromObject({ year: 2000 + Math.floor((id % 10_000) / 100), month: id % 100 })
  return { employeeId: Math.floor(id / 10_000), month }
}

const daysOf = (month: DateTime) =>
  Array.from({ length: month.daysInMonth ?? 0 }, (_, index) => day(month.set({ day: index + 1 })))

/** Everything about a month follows from its shifts, so it is worked out whenever somebody asks. */
export function describePeriod(call: Call, employee: Employee, month: DateTime) {
  // The distributions below have one entry per day in this order: index 0 is the first of the
  // month.
  const days = daysOf(month)
  const each = (minutes: (date: string) => number) => days.map(minutes)
  const distribution = each(date => trackedMinutes(call, employee, date))
  const balance = each(date => balanceMinutes(call, employee, date))
  const now = localNow(call)
  // Whole months between then and now: in March 2026, January is 2 and so approved, February is 1,
  // and a coming month is negative, thus pending and without reviews.
  const age = (now.year - month.year) * 12 + now.month - month.month
  const isApproved = age >= 2
  return {
    id: periodId(employee, month),
    employee_id: employee.id,
    year: month.year,
    month: month.month,
    start_on: day(month.startOf('month')),
    end_on: day(month.endOf('month')),
    state: isApproved ? 'approved' : 'pending',
    time_units_distibution: days.map(() => 'minute'),
    distribution,
    tracked_minutes_distribution: distribution,
    estimated_minutes_distribution: each(date => estimatedMinutes(call, employee, date)),
    estimated_by_shifts_distribution: days.map(date => plannedMinutes(call, employee, date) !== undefined),
    worked_minutes_not_approved_distribution: each(date => unapprovedMinutes(call, employee, date)),
    balance_minutes_distribution: balance,
    worked_minutes: sum(distribution),
    balance_minutes: sum(balance),
    // The first week of last month has been looked through, and everything before it.
    reviews: isApproved ? days : age === 1 ? days.slice(0, 7) : [],
    permissions: { edit: !isApproved && mayManage(call, employee) },
  } satisfies Omit<AppRecord<PeriodModel>, 'date'>
}

/**
 * A missing year or month is filled in from today, each by itself: `month=2` alone means February
 * of this year. Month 13 makes an invalid DateTime, which luxon by default reports through
 * `isValid` instead of throwing, and is answered with 400.
 */
function monthOf(call: Call) {
  const now = localNow(call)
  const month = DateTime.fromObject({
    year: call.query.number('year') ?? now.year,
    month: call.query.number('month') ?? now.month,
  })
  return month.isValid ? month : refuse(400, 'There is no such month')
}

/** Some callers send a day, some a whole moment. */
const dayOf = (call: Call) => call.query.text('date')?.slice(0, 10) ?? day(localNow(call))

/**
 * In the presences below, a running break does not count as being clocked in: the open shift must
 * be `workable`.
 */
export const periodRoutes: Routes = {
  'GET /attendance/periods': call => [describePeriod(call, subjectOf(call), monthOf(call))],

  'GET /attendance/periods/:id': call => {
    const { employeeId, month } = readPeriodId(call.params.number('id') ?? 0)
    return describePeriod(call, findSubject(call, employeeId), month)
  },

  'GET /attendance/calendar': call => {
    const employee = subjectOf(call, 'id')
    // The ids are days of the month, so they are unique within one answer only.
    return daysOf(monthOf(call)).map((date, index) => ({
      id: index + 1,
      day: index + 1,
      date,
      is_laborable: isWorkingDay(call, employee, date),
    })) satisfies AppRecord<CalendarDayModel>[]
  },

  'GET /attendance/schedule_distributions': call => {
    const employee = subjectOf(call)
    const date = dayOf(call)
    const tracked = trackedMinutes(call, employee, date)
    // The period's id times 31 plus the day, 1 to 31, gives each day an id of its own: 2026-03-05
    // of employee 4002 becomes 1240700698.
    return [
      {
        id: periodId(employee, DateTime.fromISO(date)) * 31 + Number(date.slice(8)),
        employee_id: employee.id,
        date,
        daily_balance: tracked - estimatedMinutes(call, employee, date),
        expected: expectedMinutes(call, employee, date),
        estimated: estimatedMinutes(call, employee, date),
        tracked,
        worked: tracked,
        break_minutes: breakMinutes(call, employee, date),
      },
    ] satisfies AppRecord<ScheduleDistributionModel>[]
  },

  'GET /attendance/presences': call =>
    colleagues(call).map(({ id }) => ({
      id,
      employee_id: id,
      clocked_in: openShiftOf(call, id)?.workable === true,
    })) satisfies AppRecord<PresenceModel>[],

  'GET /contracts/work_schedules': ({ me }) => [
    {
      id: me.employee.id,
      employee_id: me.employee.id,
      hours_in_working_day: 800,
      monday: true,
      tuesday: true,
      wednesday: true,
      thursday: true,
      friday: true,
      saturday: false,
      sunday: false,
    } satisfies AppRecord<WorkScheduleModel>,
  ],
}
