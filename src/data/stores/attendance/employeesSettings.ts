/*
 * Keeps the dated versions of what attendance policies allow and finds the one that holds on a
 * given day. A policy can have several versions, each in force from its first day until the next
 * one begins. The models turn the raw attributes into plain answers; the collection picks a
 * version by policy and date, or tells whether some loaded version has an option switched on.
 */
import type { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { CacheableCollection, CacheableModel } from '@/data/rest'
import { hasFeature } from '@/data/rights'

import { sortedByDate } from '../sortedByDate'

/** What happens when somebody forgets to clock out. */
export const ForgotClockOutOption = {
  CLOCK_OUT_REMINDER: 'clock_out_reminder',
  MISSING_CLOCK_OUT: 'missing_clock_out',
  DISABLED: 'disabled',
} as const

interface EmployeesSettingAttributes {
  id: number
  attendance_employees_policy_id: number
  /** The day from which this version holds. */
  effective_at: string
  overtime_authorization: boolean
  edit_timesheet_authorization: boolean
  autofill_timesheet: boolean
  /**
   * Compared with the values of ForgotClockOutOption; another text matches none of them.
   */
  forgot_clock_out: string
  forgot_clock_out_tolerance_minutes: number
}

/** What an attendance policy lets its employees do, from one day on. */
export class EmployeesSettingModel extends CacheableModel<EmployeesSettingAttributes> {
  static urlRoot = '/api/rest/attendance/employees_settings'

  get policyId() {
    return this.get('attendance_employees_policy_id')
  }

  get effectiveAt(): DateTime {
    // Cut to the start of the day, so that a version already holds when it is compared with the
    // start of its own first day.
    return stringToDate(this.get('effective_at'), StringToDateFormat.iso).startOf('day')
  }

  /** Overtime has to be asked for. */
  get hasOvertimeAuthorization(): boolean {
    return Boolean(this.get('overtime_authorization'))
  }

  /** Changes of the timesheet have to be asked for. */
  get hasEditTimesheetAuthorization(): boolean {
    return Boolean(this.get('edit_timesheet_authorization'))
  }

  get hasAutofillTimesheet(): boolean {
    return Boolean(this.get('autofill_timesheet'))
  }

  get missingClockOutEnabled(): boolean {
    return this.get('forgot_clock_out') === ForgotClockOutOption.MISSING_CLOCK_OUT
  }

  get forgotToleranceMinutes() {
    return this.get('forgot_clock_out_tolerance_minutes')
  }

  get clockOutReminderEnabled(): boolean {
    const isChosen = this.get('forgot_clock_out') === ForgotClockOutOption.CLOCK_OUT_REMINDER
    // With the feature on, everybody is reminded except where a missing clock-out is chosen. So
    // even 'disabled' gives true then, and 'missing_clock_out' gives false.
    return isChosen || (hasFeature('clockout_reminder') && !this.missingClockOutEnabled)
  }

  /**
   * Goes by id alone: two versions of one policy differ, and two copies of one version are equal
   * whatever their attributes. Nothing to compare with gives false.
   */
  equals(other?: EmployeesSettingModel | null): boolean {
    return Boolean(other) && this.id === other?.id
  }
}

export class EmployeesSettingCollection extends CacheableCollection<EmployeesSettingModel> {
  override readonly indexes = ['attendance_employees_policy_id']

  override url() {
    return '/attendance/employees_settings'
  }

  override model() {
    return EmployeesSettingModel
  }

  byPolicy(policyId: number): EmployeesSettingModel[] {
    return this.filter({ attendance_employees_policy_id: policyId })
  }

  orderByEffectiveAt(policyId?: number | null): EmployeesSettingModel[] {
    // Without a policy, the versions of all policies are put into one order.
    return sortedByDate(policyId ? this.byPolicy(policyId) : this.models, ({ effectiveAt }) => effectiveAt)
  }

  /** The version in force on a day, of which the start is given; nothing before the first one. */
  getSettingWithinDate(date: DateTime, policyId?: number | null): EmployeesSettingModel | undefined {
    // Relies on the earliest coming first. With versions from 1 January and 1 March, 28 February
    // gets the first, 1 March the second, and a day in the December before gets undefined. Without
    // a policy, the latest start among all policies wins.
    return this.orderByEffectiveAt(policyId).findLast(({ effectiveAt }) => effectiveAt <= date)
  }

  hasAutofillTimesheet(): boolean {
    // Like the three questions below, this looks at every loaded version, whatever its policy or
    // day, so one that is over or yet to come counts too. An empty collection says no. For a
    // certain day, ask the version that getSettingWithinDate gives.
    return this.models.some(setting => setting.hasAutofillTimesheet)
  }

  hasOvertimeAuthorization(): boolean {
    return this.models.some(setting => setting.hasOvertimeAuthorization)
  }

  hasEditTimesheetAuthorization(): boolean {
    return this.models.some(setting => setting.hasEditTimesheetAuthorization)
  }

  hasMissingClockOutEnabled(): boolean {
    return this.models.some(setting => setting.missingClockOutEnabled)
  }
}

export const employeesSettingStore = createSingleton(EmployeesSettingCollection, { emptiedAtLogout: true })
