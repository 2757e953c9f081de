/*
 * Serves the routes that list, show, create, change and delete shifts in a timesheet. A write
 * first finds the employee and checks that the caller may manage them, then asks whether the
 * change needs approval and whether its day was already reviewed. New times are read in the zone
 * of the employee's clock and compared with their other shifts before anything is stored. Each
 * check refuses by leaving the handler, so the order of the steps decides which reason the caller
 * gets, and a refused change of times leaves the shift as it was.
 */
import { DateTime } from 'luxon'
import { found, refuse, refuseFields } from '../../core/answer'
import { day, localNow } from '../../core/dates'
import type { Call, Routes } from '../../core/domain'
import type { Platform } from '../../core/platform'
import { Fields } from '../../core/fields'
import { colleagues } from '../people/directory'
import type { Employee } from '../people/records'
import { mayManage, relationTo } from '../rights/relation'
import { describePeriod, readPeriodId, subjectOf } from './periods'
import type { Shift } from './records'
import { settingOn } from './settings'
import { presentShift, shiftsOf, shiftState, zoneOf } from './shifts'
import { addShift, minutesBetween, stretch } from './stretches'

type Caller = { platform: Platform }

/**
 * The reason goes under base because it concerns the entry as a whole and not one field. Callers
 * such as refuseOverlap rely on this not returning.
 */
const refuseShift = (reason: string) => refuseFields({ base: [reason] })

/** Whose clock shows another time than their workplace's goes by that: they have clocked with it last. */
function zoneOn(from: Caller, employee: Employee, date: string) {
  const workplace = zoneOf(from, employee)
  // Sorts by date alone, so of two shifts on the same day the one that shiftsOf gives later counts
  // as the last.
  const last = shiftsOf(from, employee.id)
    .filter(shift => shift.date <= date)
    .sort((one, other) => one.date.localeCompare(other.date)) // earlier days are filled in later
    .at(-1)
  // setZone keeps the offset written in started_at; without it the time would be turned into the
  // server's zone and the comparison below would say nothing.
  const clocked = last && DateTime.fromISO(last.started_at, { setZone: true })
  // Offsets are compared at the moment of that last shift, so a change of the clocks since then
  // doesn't count as another zone. A shift stored with +01:00 where the workplace had +02:00 gives
  // 60 against 120, and its fixed offset is used.
  return clocked && clocked.offset !== clocked.setZone(workplace).offset ? clocked.zone : workplace
}

/** The times of an entry, as somebody's clock shows them; an end before the beginning lies on the next day. */
export function readTimes(
  from: Caller,
  employee: Employee,
  date: string,
  clockIn: string,
  clockOut: string | null,
) {
  // The zone is chosen by the date of the entry, so a day filled in late is read by the clock of
  // that time and not by today's.
  const at = (time: string) => DateTime.fromISO(`${date}T${time}`, { zone: zoneOn(from, employee, date) })
  const start = at(clockIn)
  const sameDay = clockOut ? at(clockOut) : null
  // From 22:00 to 06:00 the end moves to the next day and the shift lasts eight hours, unless the
  // clocks change. Equal times stay on one day and give 0 minutes.
  const end = sameDay && sameDay < start ? sameDay.plus({ days: 1 }) : sameDay
  if (!start.isValid || (end && !end.isValid)) return refuseShift('The times are not valid')
  // An end up to a minute ahead of now still passes. A running shift has no end and skips this.
  if (end && end > localNow(from).plus({ minutes: 1 })) return refuseShift('A shift can’t end in the future')
  return { start, end }
}

/** Nobody works twice at the same time. */
export function refuseOverlap(
  call: Call,
  employee: Employee,
  start: DateTime,
  end: DateTime | null,
  self?: Shift,
) {
  // A shift that is being changed is passed as self, or it would overlap with its own stored
  // times.
  const overlapping = shiftsOf(call, employee.id).some(other => {
    const from = DateTime.fromISO(other.started_at)
    // The stored clock_out has no date, so the end is counted from the start. Both are then cut to
    // the minute: a shift from 09:00:42 with 180 minutes ends at 12:00:42, and one that begins at
    // 12:00 may still follow it.
    const to = other.clock_out === null ? localNow(call) : from.plus({ minutes: other.minutes })
    return (
      other.id !== self?.id &&
      from < (end ?? localNow(call)) &&
      start.startOf('minute') < to.startOf('minute')
    )
  })
  if (overlapping) refuseShift('This overlaps with another shift')
}

function refuseClosedDay(call: Call, employee: Employee, date: string) {
  // An approved period closes all of its days, while a review closes just its own date.
  const { state, reviews } = describePeriod(call, employee, DateTime.fromISO(date))
  if (state === 'approved' || reviews.includes(date)) refuseShift('This day was already reviewed')
}

/**
 * Looks among the colleagues first, so an unknown or missing id is answered as an employee not
 * found, and one whom the caller may not manage with a 403.
 */
function ownerOf(call: Call, id: number | undefined): Employee {
  const employee = found(
    colleagues(call).find(candidate => candidate.id === id),
    'employee',
  )
  return mayManage(call, employee) ? employee : refuse(403, 'You may not change this timesheet')
}

/** Whose changes go through an approver may write down nothing themselves, save closing what runs. */
function refuseWithoutApproval(call: Call, employee: Employee, isRunning: boolean) {
  const { isSelf, isAdmin } = relationTo(call, employee)
  const asksFirst = settingOn(call, employee)?.edit_timesheet_authorization
  // Admins are exempt, and so is a change to somebody else's timesheet. Without settings nothing
  // has to be requested.
  if (asksFirst && isSelf && !isAdmin && !isRunning) refuseShift('Changes have to be requested')
}

/**
 * Checks the right to the timesheet as well, so reading a single shift is guarded just like
 * changing it.
 */
const findShift = (call: Call) => {
  const shift = found(shiftState(call).shifts.get(call.params.number('id')), 'shift')
  return { shift, employee: ownerOf(call, shift.employee_id) }
}

/**
 * These are copied from the body as they come. Times and owner are missing here because they have
 * to pass the checks first.
 */
const EDITABLE = [
  'observations',
  'workable',
  'location_type',
  'workplace_id',
  'time_settings_break_configuration_id',
]

/**
 * A field that wasn't sent is left out, so merging the result can't overwrite a stored value with
 * undefined. A null counts as sent and clears the field.
 */
export const editableAttributes = ({ values }: Fields): Partial<Shift> =>
  Object.fromEntries(EDITABLE.filter(name => values[name] !== undefined).map(name => [name, values[name]]))

/** Moves an entry to other times. Seconds survive as long as its minute does. */
export function moveShift(shift: Shift, start: DateTime, end: DateTime | null) {
  // A shift stored as 09:00:42 that is saved again with 09:00 keeps its 42 seconds and its
  // started_at.
  const isSameMinute =
    shift.date === day(start) && shift.clock_in_with_seconds.startsWith(start.toFormat('HH:mm'))
  if (!isSameMinute) {
    shift.date = day(start)
    shift.clock_in_with_seconds = start.toFormat('HH:mm:ss')
    shift.started_at = start.toISO() ?? ''
  }
  shift.clock_out = end && end.toFormat('HH:mm')
  shift.automatic_clock_out = false
  shift.minutes = end ? minutesBetween(start, end) : 0
}

function updateShift(call: Call) {
  const { shift, employee } = findShift(call)
  const { body } = call
  const date = body.text('date') ?? shift.date
  const clockIn = (body.text('clock_in') ?? shift.clock_in_with_seconds).slice(0, 5)
  // Only has tells a clock_out sent as null, which sets the shift running again, from one that
  // wasn't sent and keeps the stored end.
  const clockOut = body.has('clock_out') ? (body.text('clock_out') ?? null) : shift.clock_out
  // An end that reads like the stored one may be another: that of a forgotten day lies on the next.
  const hasMoved =
    date !== shift.date || !shift.clock_in_with_seconds.startsWith(clockIn) || body.has('clock_out')
  // The checks below concern times, so an edit of the observations alone doesn't run them.
  if (hasMoved) {
    refuseWithoutApproval(call, employee, shift.clock_out === null)
    refuseClosedDay(call, employee, shift.reference_date)
    const { start, end } = readTimes(call, employee, date, clockIn, clockOut)
    refuseOverlap(call, employee, start, end, shift)
    moveShift(shift, start, end)
  }
  // The reference date stays where it was unless it is sent, even when the shift itself moves to
  // another day.
  Object.assign(shift, editableAttributes(body), {
    reference_date: body.text('reference_date') ?? shift.reference_date,
  })
  return presentShift(call, shift)
}

export const timesheetRoutes: Routes = {
  'GET /attendance/shifts': call => {
    const { query } = call
    const period = query.number('period_id')
    const { employeeId, month } = period ? readPeriodId(period) : { employeeId: undefined, month: undefined }
    const employee = employeeId ? ownerOf(call, employeeId) : subjectOf(call)
    const year = month?.year ?? query.number('year')
    const date = query.text('date')?.slice(0, 10)
    // March of 2024 gives 2024-03, and a year without a month means January. A date in the query
    // takes precedence over this prefix.
    const prefix = year
      ? `${year}-${String(month?.month ?? query.number('month') ?? 1).padStart(2, '0')}`
      : ''
    return shiftsOf(call, employee.id)
      .filter(shift => (date ? shift.reference_date === date : shift.reference_date.startsWith(prefix)))
      .sort((a, b) => a.started_at.localeCompare(b.started_at))
      .map(shift => presentShift(call, shift))
  },

  'GET /attendance/shifts/last_working_shift': call => {
    const last = shiftsOf(call, subjectOf(call).id)
      .filter(({ workable }) => workable)
      .at(-1)
    return last ? presentShift(call, last) : {}
  },

  'GET /attendance/shifts/:id': call => presentShift(call, findShift(call).shift),

  'POST /attendance/shifts': call => {
    const { body } = call
    const employee = ownerOf(call, body.number('employee_id') ?? call.me.employee.id)
    const date = body.text('date') ?? day(localNow(call))
    const reference_date = body.text('reference_date') ?? date
    refuseWithoutApproval(call, employee, false)
    refuseClosedDay(call, employee, reference_date)
    const clockOut = body.text('clock_out') ?? null
    const { start, end } = readTimes(call, employee, date, body.text('clock_in') ?? '', clockOut)
    refuseOverlap(call, employee, start, end)
    // Replaces the default of addShift, which is the day of the start, so a shift can count
    // towards another day than the one it began on.
    const given = { ...editableAttributes(body), employee_id: employee.id, reference_date }
    return presentShift(call, addShift(shiftState(call).shifts, stretch(start, end), given))
  },

  'PUT /attendance/shifts/:id': updateShift,
  'PATCH /attendance/shifts/:id': updateShift,

  'DELETE /attendance/shifts/:id': call => {
    const { shift, employee } = findShift(call)
    // Passing false means that even a running shift can't be deleted by somebody who has to ask
    // first.
    refuseWithoutApproval(call, employee, false)
    refuseClosedDay(call, employee, shift.reference_date)
    shiftState(call).shifts.remove(shift.id)
  },
}
