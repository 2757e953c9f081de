/*
 * Seeds nine weeks of clocked shifts and offers the lookups that find and present them. Seeding
 * walks day by day up to yesterday and, for each attendable employee with a persona's email, picks
 * a special yesterday, a curious day of last month or the usual day. The choice depends on people,
 * planning, working days and leave, all read for the same platform.
 */
import type { OpenShiftModel, ShiftModel } from '@/data/stores/attendance'
import { DateTime } from 'luxon'
import type { AppRecord } from '../../core/appRecord'
import { day, localNow, ZONE } from '../../core/dates'
import type { Call } from '../../core/domain'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import type { Employee } from '../people/records'
import { people } from '../people/state'
import { mayManage } from '../rights/relation'
import { plannedMinutes } from '../planning/state'
import { isWorkingDay } from '../timeoff/calendar'
import { minutesOff } from '../timeoff/leaves'
import type { Shift } from './records'
import { curiousDay, dayOfLength, usualDay } from './seeds'
import { POLICIES } from './settings'
import { addShift, stretch } from './stretches'

type Caller = { platform: Platform }

const WEEKS_OF_HISTORY = 9
const WORKING_DAY = 8 * 60

/** They have a timesheet with every state in it. */
const CURIOUS_KEYS = ['timesheet', 'requests', 'german']
const UNAPPROVED_OVERTIME = 90

export const shiftState = defineState(platform => {
  const shifts = new Table<Shift>(8500)
  const { personas, employees } = people(platform)
  const today = localNow(platform).startOf('day')
  const yesterday = today.minus({ days: 1 })
  const work = { workplace_id: company(platform).madrid.id, location_type: 'office' }

  const emailsOf = (listed: typeof personas) => new Set(listed.map(({ email }) => email))
  const signIn = emailsOf(personas)
  const curious = emailsOf(personas.filter(({ key }) => CURIOUS_KEYS.includes(key)))
  const crew = employees.filter(({ email, attendable }) => signIn.has(email) && attendable)

  /** However the days fall, some people have something to put right from yesterday. */
  function clockedYesterday(employee: Employee) {
    if (employee.attendance_employees_policy_id === POLICIES.forgetful.id) {
      // `null` as the end leaves the shift running since nine o'clock yesterday.
      return [{ times: stretch(yesterday.set({ hour: 9 }), null), given: work }]
    }
    if (!curious.has(employee.email)) return undefined
    const isFree = !isWorkingDay(platform, employee, day(yesterday))
    // A plan wins over the calendar, even a plan of 0 minutes. Under the `requests` policy a
    // working day without a plan becomes 480 + 90 = 570 minutes, which `dayOfLength` clocks from
    // 8:00 to 18:00 with half an hour of lunch.
    const expected = plannedMinutes(platform, employee, day(yesterday)) ?? (isFree ? 0 : WORKING_DAY)
    const asksForOvertime = employee.attendance_employees_policy_id === POLICIES.requests.id
    return dayOfLength(yesterday, expected + (asksForOvertime ? UNAPPROVED_OVERTIME : 0), work)
  }

  // Runs from the oldest day to yesterday, so an employee's shifts are added in order of time and
  // `openShiftOf` can take the last; today gets none.
  for (let age = WEEKS_OF_HISTORY * 7; age > 0; age--) {
    const date = today.minus({ days: age })
    const usual = usualDay(date, age, work)
    for (const employee of crew) {
      // Leave of less than eight hours still leaves a usual day.
      const isAtWork =
        age !== 12 && // everybody forgets a day once
        isWorkingDay(platform, employee, day(date)) &&
        minutesOff(platform, employee, day(date)) < WORKING_DAY
      // `undefined` passes on to the next choice, while an empty list is a day without shifts and
      // keeps the usual day out. Special days ignore `isAtWork`.
      const special =
        (age === 1 ? clockedYesterday(employee) : undefined) ??
        (curious.has(employee.email) ? curiousDay(today, date, work) : undefined)
      for (const { times, given } of special ?? (isAtWork ? usual : [])) {
        addShift(shifts, times, { ...given, employee_id: employee.id })
      }
    }
  }
  return { shifts }
})

export const shiftsOf = (from: Caller, employee_id: number) =>
  shiftState(from).shifts.filter(shift => shift.employee_id === employee_id)

/**
 * Running breaks count too, so a caller that wants work only has to check `workable`.
 */
export const openShiftOf = (from: Caller, employee_id: number) =>
  shiftsOf(from, employee_id)
    .filter(({ clock_out }) => clock_out === null)
    .at(-1)

export const zoneOf = (from: Caller, { location_id }: Employee) =>
  company(from).locations.get(location_id)?.timezone ?? ZONE

/** A shift as the REST side tells it. */
export function presentShift(call: Call, shift: Shift) {
  const employee = people(call).employees.get(shift.employee_id)
  // Year, month and day follow the day on which the shift begins, not `reference_date`: a stretch
  // that the seeds start at 26:00 carries the next day's date.
  const start = DateTime.fromISO(shift.date)
  return {
    ...shift,
    year: start.year,
    month: start.month,
    day: start.day,
    clock_in: shift.clock_in_with_seconds.slice(0, 5),
    permissions: { manage: employee !== undefined && mayManage(call, employee) },
  } satisfies AppRecord<ShiftModel> & AppRecord<OpenShiftModel>
}
