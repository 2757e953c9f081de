/*
 * Serves the settings for clocking in and for breaks from the tables in `./settings`. Employee
 * settings are looked up per colleague for a span of days; break settings are returned whole, and
 * the company's overnight rule is a fixed answer.
 */
import type { BreakSettingModel, EmployeesSettingModel } from '@/data/stores/attendance'
import type { CompanySettingsVersionModel } from '@/modules/time_tracking/entry/companySettingsVersions'
import type { AppRecord } from '../../core/appRecord'
import { day, localNow } from '../../core/dates'
import type { Routes } from '../../core/domain'
import { colleagues } from '../people/directory'
import { attendanceSettings, settingsBetween } from './settings'

export const settingRoutes: Routes = {
  'GET /attendance/employees_settings': call => {
    const today = day(localNow(call))
    const ids = call.query.numbers('employee_ids') ?? [call.me.employee.id]
    const start = call.query.text('start_on')?.slice(0, 10) ?? today
    const end = call.query.text('end_on')?.slice(0, 10) ?? today
    // An id that is not a colleague's adds nothing instead of refusing the request.
    const found = colleagues(call)
      .filter(({ id }) => ids.includes(id))
      .flatMap(employee => settingsBetween(call, employee, start, end))
    // Employees under one policy lead to the same rows; the `Set` compares by identity and keeps
    // each once.
    return [...new Set(found)] satisfies AppRecord<EmployeesSettingModel>[]
  },

  'GET /attendance/break_settings': call =>
    attendanceSettings(call).breakSettings.all satisfies readonly AppRecord<BreakSettingModel>[],

  /** How work over midnight is counted: for the day on which it began. */
  'GET /attendance/company_settings_versions': call => [
    {
      id: call.me.company.id,
      overnight_shifts_calculation_method: 'beginning_shift',
    } satisfies AppRecord<CompanySettingsVersionModel>,
  ],
}
