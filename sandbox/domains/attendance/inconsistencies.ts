/*
 * Finds what is wrong with past days of a timesheet: missing clock-ins and clock-outs, and breaks
 * that are missing or too short. inspect judges one day afresh from its shifts, and
 * findInconsistencies runs it over a range and matches each finding with those kept in state. A
 * finding therefore keeps its id and its resolution from one query to the next.
 */
import { DateTime } from 'luxon'
import { day, daysBetween, localNow } from '../../core/dates'
import type { Call } from '../../core/domain'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import type { Employee } from '../people/records'
import { breakMinutes, estimatedMinutes, trackedMinutes } from './days'
import type { Inconsistency, Shift } from './records'
import { attendanceSettings, settingOn } from './settings'
import { shiftsOf } from './shifts'

export const inconsistencyState = defineState(() => ({ known: new Table<Inconsistency>(8801) }))

/**
 * What inspect leaves out gets a default when findInconsistencies stores it.
 */
type Finding = Pick<Inconsistency, 'inconsistency_type'> & Partial<Inconsistency>

/** Hours. A night's work goes on over midnight without anything being wrong. */
const LONGEST_SHIFT = 14

/** Nobody clocked out: it runs on and on, or the platform has ended it. */
const isForgotten = (
  { workable, source, clock_out, automatic_clock_out, started_at }: Shift,
  now: DateTime,
): boolean =>
  clock_out === null
    ? now.diff(DateTime.fromISO(started_at)).as('hours') >= LONGEST_SHIFT
    : workable && source === 'mobile' && automatic_clock_out

/** What doesn't add up on a day that is over. */
function inspect(call: Call, employee: Employee, date: string): Finding[] {
  const shifts = shiftsOf(call, employee.id).filter(({ reference_date }) => reference_date === date)
  // A forgotten clock-out is the day's only finding, as the minutes worked aren't reliable without
  // a true end.
  const forgotten = shifts.find(shift => isForgotten(shift, localNow(call)))
  if (forgotten) {
    return [
      {
        inconsistency_type: 'missing_clock_out',
        attendance_shift_id: forgotten.id,
        shift_action: 'clock_out',
      },
    ]
  }
  // An empty day is only wrong if work was estimated, so free days yield nothing.
  if (shifts.length === 0) {
    return estimatedMinutes(call, employee, date) > 0
      ? [{ inconsistency_type: 'missing_clock_in', shift_action: 'clock_in' }]
      : []
  }
  const setting = settingOn(call, employee, date)
  const rules = attendanceSettings(call).breakSettings.find(
    ({ attendance_employees_setting_id }) => attendance_employees_setting_id === setting?.id,
  )
  // Only the first duration rule is looked at.
  const [rule] = rules?.duration_rules ?? []
  // Without rules the minimum is 0, so no finished break falls below it.
  const shortBreak = shifts.find(
    ({ workable, minutes, clock_out }) =>
      !workable && clock_out !== null && minutes < (rules?.base_minimal_duration ?? 0),
  )
  const worked = trackedMinutes(call, employee, date)
  // With a period_length of 480, a break is due from 288 minutes of work. After 300 minutes with
  // 20 of break and a minimum of 30, it counts as missing. writeDownBreak uses the same 0.6, so
  // the two should change together.
  const isBreakDue =
    rule && worked >= rule.period_length * 0.6 && breakMinutes(call, employee, date) < rule.minimal_duration
  return [
    ...(shortBreak
      ? [
          {
            inconsistency_type: 'insufficient_break_duration' as const,
            attendance_shift_id: shortBreak.id,
            metadata: {
              minimal_worked_minutes: null,
              required_break_minutes: rules?.base_minimal_duration ?? null,
            },
          },
        ]
      : []),
    ...(isBreakDue
      ? [
          {
            inconsistency_type: 'missing_break_time' as const,
            metadata: {
              minimal_worked_minutes: rule.period_length * 0.6,
              required_break_minutes: rule.minimal_duration,
            },
          },
        ]
      : []),
  ]
}

/** Keeps what was said about a finding before, for as long as it is still there. */
export function findInconsistencies(
  call: Call,
  employee: Employee,
  start: string,
  end: string,
): Inconsistency[] {
  const { known } = inconsistencyState(call)
  const yesterday = day(localNow(call).minus({ days: 1 }))
  const hiredOn = employee.hired_on > start ? employee.hired_on : start
  // Without shifts, '9' sorts after today's ISO dates, so the range starts after its end.
  const firstShift = shiftsOf(call, employee.id)[0]?.reference_date ?? '9'
  // Runs from the latest of start, hiring and first shift up to yesterday at most. Employee, date
  // and type identify a finding, so a known one is returned as stored, without the new details.
  return daysBetween(hiredOn > firstShift ? hiredOn : firstShift, end < yesterday ? end : yesterday).flatMap(
    date =>
      inspect(call, employee, date).map(
        finding =>
          known.find(
            other =>
              other.employee_id === employee.id &&
              other.date === date &&
              other.inconsistency_type === finding.inconsistency_type,
          ) ??
          known.add({
            attendance_shift_id: null,
            metadata: null,
            resolved_at: null,
            resolved_by: null,
            shift_action: null,
            state: 'pending',
            time_diff: null,
            ...finding,
            date,
            employee_id: employee.id,
          }),
      ),
  )
}
