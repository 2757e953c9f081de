import type { OpenShiftModel } from '@/data/stores/attendance'
import { DateTime } from 'luxon'
import type { AppRecord } from '../../core/appRecord'
import { localNow } from '../../core/dates'
import type { Call, Routes } from '../../core/domain'
import { projects } from '../projects/state'
import { estimatedMinutes, trackedMinutes } from './days'
import type { Shift } from './records'
import { attendanceSettings, settingOn, WORKPLACE_QR_CODE } from './settings'
import { openShiftOf, presentShift, shiftsOf, shiftState, zoneOf } from './shifts'
import { addShift, minutesBetween, stretch } from './stretches'

type State = 'out' | 'working' | 'break'

const stateOf = (open: Shift | undefined): State => (!open ? 'out' : open.workable ? 'working' : 'break')

/** An action that doesn't fit is no error for the platform: it answers with nothing in it. */
const NOTHING = {}

interface Press {
  call: Call
  open: Shift | undefined
  now: DateTime
}

/** The moment of the action as the device's clock shows it; the platform's own when the device doesn't say. */
function momentOf(call: Call): DateTime {
  const given = DateTime.fromISO(call.body.text('now') ?? '', { setZone: true })
  return given.isValid ? given : localNow(call, zoneOf(call, call.me.employee))
}

/** Where somebody worked before the break: work goes on there unless the device says otherwise. */
const workBefore = (call: Call, { employee_id, reference_date }: Shift) =>
  shiftsOf(call, employee_id)
    .filter(shift => shift.workable && shift.reference_date === reference_date)
    .at(-1)

function begin({ call, open, now }: Press, workable: boolean): Shift {
  const { body, me } = call
  const before = open && workBefore(call, open)
  return addShift(shiftState(call).shifts, stretch(now, null), {
    employee_id: me.employee.id,
    workable,
    // What goes on after midnight still belongs to the day on which it began.
    ...(open && { reference_date: open.reference_date }),
    source: body.text('source') ?? 'mobile',
    location_type: workable ? (body.text('location_type') ?? before?.location_type ?? null) : null,
    workplace_id: workable ? (body.number('workplace_id') ?? before?.workplace_id ?? null) : null,
    time_settings_break_configuration_id: workable
      ? null
      : (body.number('time_settings_break_configuration_id') ?? null),
  })
}

function end(shift: Shift, moment: DateTime) {
  const start = DateTime.fromISO(shift.started_at, { setZone: true })
  shift.clock_out = moment.toFormat('HH:mm')
  shift.minutes = minutesBetween(start, moment)
}

/** Whoever clocks in for a project books the time on it. */
function bookProject(call: Call, shift: Shift) {
  const { workers, timeRecords } = projects(call)
  const worker = workers.get(call.body.number('project_worker_id'))
  if (worker?.employee_id !== call.me.employee.id) return
  timeRecords.add({
    attendance_shift_id: shift.id,
    project_worker_id: worker.id,
    subproject_id: call.body.number('subproject_id') ?? null,
  })
}

/** Where breaks are automatic, the one that was due is written into the middle of the work. */
function writeDownBreak({ call, now }: Press, shift: Shift): Shift {
  const setting = settingOn(call, call.me.employee)
  const rules = attendanceSettings(call).breakSettings.find(
    ({ attendance_employees_setting_id }) => attendance_employees_setting_id === setting?.id,
  )
  const due = rules?.duration_rules.find(({ period_length }) => shift.minutes >= period_length * 0.6)
  if (!rules?.automatic_breaks || !due) return shift

  const { employee_id, reference_date, source, location_type, workplace_id } = shift
  const pause = DateTime.fromISO(shift.started_at, { setZone: true }).plus({ minutes: shift.minutes / 2 })
  const back = pause.plus({ minutes: due.minimal_duration })
  end(shift, pause)
  const { shifts } = shiftState(call)
  const automatic = { employee_id, reference_date, automatic_clock_in: true, source: 'system' }
  addShift(shifts, stretch(pause, back), { ...automatic, workable: false, automatic_clock_out: true })
  return addShift(shifts, stretch(back, now), { ...automatic, location_type, workplace_id, source })
}

/** More than the day's estimate and the tolerance: whoever still works then has forgotten to clock out. */
function isForgotten({ call, open, now }: Press): boolean {
  const setting = settingOn(call, call.me.employee)
  if (!open || setting?.forgot_clock_out !== 'missing_clock_out') return false
  const running = minutesBetween(DateTime.fromISO(open.started_at), now)
  const expected =
    estimatedMinutes(call, call.me.employee, open.reference_date) + setting.forgot_clock_out_tolerance_minutes
  return trackedMinutes(call, call.me.employee, open.reference_date) + running > expected
}

/** Where the company asks for a position or a code, clocking in and out doesn't go without. */
function hasProof({ body, me, ...call }: Call, action: string): boolean {
  const setting = settingOn(call, me.employee)
  if (setting?.geolocation)
    return body.number('latitude') !== undefined && body.number('longitude') !== undefined
  const asksForCode = setting?.qr_code_clockin && (action === 'clock_in' || action.endsWith('clock_out'))
  return !asksForCode || body.text('qr_code') === WORKPLACE_QR_CODE
}

const ACTIONS: Record<string, (press: Press) => Shift | undefined> = {
  clock_in: press => {
    const isNewDay = stateOf(press.open) === 'working' && isForgotten(press)
    if (press.open && !isNewDay) return undefined
    const shift = begin({ ...press, open: undefined }, true)
    bookProject(press.call, shift)
    return shift
  },

  // Also from a break: where breaks are automatic, the app offers nothing else.
  clock_out: press => {
    if (!press.open) return undefined
    end(press.open, press.now)
    return writeDownBreak(press, press.open)
  },

  /** Ends the day where it was meant to end. */
  forgot_clock_out: ({ call, open, now }) => {
    if (!open?.workable) return undefined
    const { employee } = call.me
    const missing =
      estimatedMinutes(call, employee, open.reference_date) -
      trackedMinutes(call, employee, open.reference_date)
    const planned = DateTime.fromISO(open.started_at, { setZone: true }).plus({
      minutes: Math.max(0, missing),
    })
    end(open, planned < now ? planned : now)
    return open
  },

  break_start: press => {
    if (!press.open?.workable) return undefined
    end(press.open, press.now)
    return begin(press, false)
  },

  break_end: press => {
    if (!press.open || press.open.workable) return undefined
    end(press.open, press.now)
    return begin(press, true)
  },
}

function act(action: string) {
  return (call: Call) => {
    const open = openShiftOf(call, call.me.employee.id)
    const now = momentOf(call)
    const isBeforeStart = open !== undefined && now < DateTime.fromISO(open.started_at)
    if (!call.me.employee.attendable || isBeforeStart || !hasProof(call, action)) return NOTHING
    const shift = ACTIONS[action]?.({ call, open, now })
    return shift ? presentShift(call, shift) : NOTHING
  }
}

export const clockRoutes: Routes = {
  ...Object.fromEntries(
    Object.keys(ACTIONS).map((action): [`POST /${string}`, Routes[`POST /${string}`]] => [
      `POST /attendance/shifts/${action}`,
      act(action),
    ]),
  ),

  'GET /attendance/shifts/open_shift': call => {
    const open = openShiftOf(call, call.me.employee.id)
    if (!open) return NOTHING
    const shift = { ...presentShift(call, open), clock_in: open.clock_in_with_seconds }
    return shift satisfies AppRecord<OpenShiftModel>
  },
}
