import { DateTime } from 'luxon'
import { day, localNow, ZONE } from '../../core/dates'
import type { Call } from '../../core/domain'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import type { Employee } from '../people/records'
import { people } from '../people/state'
import { mayManage } from '../rights/relation'
import type { Shift } from './records'
import { POLICIES } from './settings'

type Caller = { platform: Platform }

const WEEKS_OF_HISTORY = 9

/** The times of a stretch from one moment to another, or still running. */
export const stretch = (start: DateTime, end: DateTime | null) => ({
  date: day(start),
  clock_in_with_seconds: start.toFormat('HH:mm:ss'),
  started_at: start.toISO() ?? '',
  clock_out: end && end.toFormat('HH:mm'),
  minutes: end ? minutesBetween(start, end) : 0,
})

export const addShift = (
  shifts: Table<Shift>,
  times: ReturnType<typeof stretch>,
  given: Pick<Shift, 'employee_id'> & Partial<Omit<Shift, 'id'>>,
): Shift =>
  shifts.add({
    reference_date: times.date,
    workable: true,
    automatic_clock_in: false,
    automatic_clock_out: false,
    observations: null,
    history: [],
    location_type: null,
    source: 'mobile',
    workplace_id: null,
    time_settings_break_configuration_id: null,
    ...given,
    ...times,
  })

/** Whole minutes that have really passed, also over a night in which the clocks change. */
export const minutesBetween = (start: DateTime, end: DateTime) =>
  Math.floor(end.diff(start, 'minutes').minutes)

export const shiftState = defineState(platform => {
  const shifts = new Table<Shift>(8500)
  const { personas, employees } = people(platform)
  const today = localNow(platform).startOf('day')
  const office = company(platform).madrid.id

  const signIn = new Set(personas.map(({ email }) => email))
  const crew = employees.filter(({ email, attendable }) => signIn.has(email) && attendable)
  const forgetful = POLICIES.forgetful.id

  for (let age = WEEKS_OF_HISTORY * 7; age > 0; age--) {
    const date = today.minus({ days: age })
    // Everybody forgets a day once, and some days are longer than others.
    if (date.weekday > 5 || age === 12) continue
    const at = (hour: number, minute: number) => date.set({ hour, minute })
    const [start, noon, back, end] = [at(8, (age * 7) % 13), at(13, 0), at(13, 30), at(16, 30 + (age % 9))]
    const work = { workplace_id: office, location_type: 'office' }
    const lunch = { workable: false, time_settings_break_configuration_id: 8301 }
    const stretches =
      age % 17 === 3
        ? [{ times: stretch(start, at(15, 30)), given: work }]
        : [
            { times: stretch(start, noon), given: work },
            { times: stretch(noon, back), given: lunch },
            { times: stretch(back, end), given: work },
          ]
    for (const { id: employee_id, attendance_employees_policy_id } of crew) {
      if (age === 1 && attendance_employees_policy_id === forgetful) continue
      for (const { times, given } of stretches) addShift(shifts, times, { ...given, employee_id })
    }
  }

  // However the days fall, somebody has gone home yesterday without clocking out.
  const morning = today.minus({ days: 1 }).set({ hour: 9 })
  for (const { id: employee_id, attendance_employees_policy_id } of crew) {
    if (attendance_employees_policy_id !== forgetful) continue
    addShift(shifts, stretch(morning, null), { employee_id, workplace_id: office, location_type: 'office' })
  }
  return { shifts }
})

export const shiftsOf = (from: Caller, employee_id: number) =>
  shiftState(from).shifts.filter(shift => shift.employee_id === employee_id)

export const openShiftOf = (from: Caller, employee_id: number) =>
  shiftsOf(from, employee_id)
    .filter(({ clock_out }) => clock_out === null)
    .at(-1)

export const zoneOf = (from: Caller, { location_id }: Employee) =>
  company(from).locations.get(location_id)?.timezone ?? ZONE

/** A shift as the REST side tells it. */
export function presentShift(call: Call, shift: Shift) {
  const employee = people(call).employees.get(shift.employee_id)
  const start = DateTime.fromISO(shift.date)
  return {
    ...shift,
    year: start.year,
    month: start.month,
    day: start.day,
    clock_in: shift.clock_in_with_seconds.slice(0, 5),
    permissions: { manage: employee !== undefined && mayManage(call, employee) },
  }
}
