/*
 * Resolves the GraphQL side of attendance: settings, breaks, shifts, inconsistencies, edit
 * requests and the automatic filling of timesheets. Queries read the state of the neighbouring
 * modules and mostly wrap the rows in a connection; those about people go through managed, which
 * gets the caller and the wanted ids. The mutations check the caller first and then change that
 * same state, so later queries show the result.
 */
import { DateTime } from 'luxon'
import { refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import { day, daysBetween, localNow } from '../../core/dates'
import type { Call, Resolvers } from '../../core/domain'
import { translate } from '../../core/texts'
import { managed } from '../people/directory'
import type { Employee } from '../people/records'
import { mayInCompany } from '../rights/companyWide'
import { estimatedMinutes, trackedMinutes } from './days'
import { editRequestResolvers } from './editRequests'
import { findInconsistencies, inconsistencyState } from './inconsistencies'
import type { BreakConfiguration, Inconsistency } from './records'
import { attendanceSettings, breakConfigurationsOf, settingOn } from './settings'
import { shiftsOf, shiftState, zoneOf } from './shifts'
import { dayOfLength } from './seeds'
import { addShift } from './stretches'

/**
 * Spread after the given values in autofill, so these marks win over whatever dayOfLength
 * supplies.
 */
const FILLED = { source: 'system', automatic_clock_in: true, automatic_clock_out: true }

/** Fills the days of a timesheet that hold nothing yet with what was planned. */
function autofill(call: Call, employee: Employee, start: string, end: string) {
  // Today is left out even if the range includes it, because its work may still be going on.
  const yesterday = day(localNow(call).minus({ days: 1 }))
  for (const date of daysBetween(start, end < yesterday ? end : yesterday)) {
    // With an estimate of 480 minutes and nothing tracked, 480 are missing. A day with an estimate
    // of 0, such as one taken off entirely, is skipped.
    const missing = estimatedMinutes(call, employee, date) - trackedMinutes(call, employee, date)
    // Checked apart from the minutes, since a running shift or a break adds nothing to
    // trackedMinutes but still makes the day taken.
    const isEmpty = !shiftsOf(call, employee.id).some(({ reference_date }) => reference_date === date)
    if (!isEmpty || missing <= 0) continue
    // Midnight in the employee's own zone, so that the filled times fall on the right local day.
    const midnight = DateTime.fromISO(date, { zone: zoneOf(call, employee) })
    for (const { times, given } of dayOfLength(midnight, missing, {})) {
      addShift(shiftState(call).shifts, times, { ...given, ...FILLED, employee_id: employee.id })
    }
  }
}

export const attendanceResolvers: Resolvers = {
  EmployeesEmployee: {
    attendanceEmployeesSettingId: (employee: Employee, _args, call) => settingOn(call, employee)?.id ?? null,
  },

  attendance: {
    ...editRequestResolvers.attendance,
    employeesSetting: (_source, { id }: { id?: number | null }, call) =>
      attendanceSettings(call).settings.get(id) ?? null,
    // The configurations depend on the policy alone, so each date in the range carries the same
    // list.
    breakConfigurationsForDatesConnection: (
      _source,
      {
        attendanceEmployeesPolicyId,
        startAt,
        endAt,
      }: { attendanceEmployeesPolicyId: number; startAt: string; endAt: string },
      call,
    ) => ({
      nodes: daysBetween(startAt.slice(0, 10), endAt.slice(0, 10)).map(date => ({
        date,
        breakConfigurations: breakConfigurationsOf(call, attendanceEmployeesPolicyId).map(
          ({ id, name, paid }) => ({
            name: translate(call, name),
            paid,
            time_settings_break_configuration_id: id,
          }),
        ),
      })),
    }),
    breakSettingsConnection: (
      _source,
      { attendanceEmployeesSettingIds: ids }: { attendanceEmployeesSettingIds?: number[] },
      call,
    ) =>
      connection(
        attendanceSettings(call).breakSettings.filter(
          setting => !ids || ids.includes(setting.attendance_employees_setting_id),
        ),
      ),
    // Breaks are dropped before connection gets the list and last, so with lastWorkingShift a
    // break can't take the place of a working shift.
    shiftsConnection: (
      _source,
      {
        employeeIds,
        last,
        lastWorkingShift,
      }: { employeeIds?: number[]; last?: number; lastWorkingShift?: boolean },
      call,
    ) =>
      connection(
        managed(call, employeeIds)
          .flatMap(({ id }) => shiftsOf(call, id))
          .filter(({ workable }) => workable || !lastWorkingShift),
        { last },
      ),
  },

  AttendanceBreakSetting: {
    attendanceBreakDurationRules: ({ duration_rules }: { duration_rules: unknown[] }) => duration_rules,
  },

  timeSettings: {
    // Only true hides the archived ones; false and null list them all.
    breakConfigurationsConnection: (_source, { active }: { active?: boolean | null }, call) =>
      connection(
        translate(
          call,
          attendanceSettings(call).breakConfigurations.filter(({ archived }) => !active || !archived),
        ),
      ),
  },

  TimeSettingsBreakConfiguration: {
    attendanceBreakConfiguration: ({ id, archived }: BreakConfiguration) => ({ id, enabled: !archived }),
  },

  timeInsights: {
    // Reading also writes: findInconsistencies stores new findings, which gives them the id that
    // the mutation below needs.
    inconsistenciesConnection: (
      _source,
      {
        employeeIds,
        startOn,
        endOn,
        state,
      }: { employeeIds?: number[]; startOn: string; endOn: string; state?: string },
      call,
    ) =>
      connection(
        managed(call, employeeIds)
          .flatMap(employee => findInconsistencies(call, employee, startOn.slice(0, 10), endOn.slice(0, 10)))
          .filter(inconsistency => !state || inconsistency.state === state),
      ),
  },

  timeInsightsMutations: {
    updateTimeinsightsInconsistency: (
      _source,
      { id, state }: { id: number; state: Inconsistency['state'] },
      call,
    ) => {
      const inconsistency = inconsistencyState(call).known.get(id)
      // Looks among the employees that managed gives without chosen ids. A finding about somebody
      // else is answered like an unknown one.
      const isMine = managed(call, undefined).some(employee => employee.id === inconsistency?.employee_id)
      if (!inconsistency || !isMine) {
        return refusal('There is no such inconsistency')
      }
      // Any state but resolved clears the time and the person again, so both are set only while
      // the finding is resolved.
      const isResolved = state === 'resolved'
      inconsistency.state = state
      inconsistency.resolved_at = isResolved ? call.platform.now().toISOString() : null
      inconsistency.resolved_by = isResolved ? call.me.access.id : null
      return { inconsistency }
    },
  },

  attendanceMutations: {
    ...editRequestResolvers.attendanceMutations,
    autofillAttendanceShift: (
      _source,
      { employeeIds, startOn, endOn }: { employeeIds: number[]; startOn: string; endOn: string },
      call,
    ) => {
      if (!mayInCompany(call, 'attendance', 'shiftAutofill')) {
        return refusal('You may not fill timesheets automatically')
      }
      // The permission above covers the action; whose timesheets are filled is still decided by
      // managed.
      for (const employee of managed(call, employeeIds))
        autofill(call, employee, startOn.slice(0, 10), endOn.slice(0, 10))
      return {}
    },
  },
}
