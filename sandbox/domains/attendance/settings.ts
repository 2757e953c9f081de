/*
 * Defines what each attendance policy grants and seeds the tables from it. Every policy gets a
 * version for last year and one for this year, each with its own break setting. Lookups start from
 * the policy id and pick versions by `effective_at`, comparing ISO days as text; kinds of break
 * are picked by name.
 */
import { day, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import type { Employee } from '../people/records'
import type { BreakConfiguration, BreakSetting, EmployeesSetting } from './records'

/** What a scanner has to read where clocking in takes a QR code. */
export const WORKPLACE_QR_CODE = '004217'

/**
 * The base that the other grants are spread from; a change here reaches every policy that does not
 * override the field.
 */
const PHONE = {
  autofill_timesheet: true,
  desktop_clockin: false,
  edit_timesheet_authorization: false,
  enable_breaks: true,
  enable_clock_in_location: true,
  forgot_clock_out: 'clock_out_reminder',
  forgot_clock_out_tolerance_minutes: 0,
  geofencing: false,
  geolocation: false,
  geolocation_block: false,
  mobile_clockin: true,
  overtime_authorization: false,
  qr_code_clockin: false,
} as const

/** Nothing to say and nothing to choose: the button, and that is all. */
const PLAIN = { ...PHONE, enable_clock_in_location: false, forgot_clock_out: 'disabled' } as const

/** The ways in which people of the seeds clock in, each a policy of its own. */
export const POLICIES = {
  phone: { id: 8001, grants: PHONE },
  position: { id: 8002, grants: { ...PHONE, geolocation: true, geofencing: true, geolocation_block: true } },
  qr: { id: 8003, grants: { ...PHONE, qr_code_clockin: true, enable_clock_in_location: false } },
  requests: {
    id: 8004,
    grants: {
      ...PHONE,
      edit_timesheet_authorization: true,
      overtime_authorization: true,
      forgot_clock_out: 'missing_clock_out',
      forgot_clock_out_tolerance_minutes: 30,
    },
  },
  plain: { id: 8005, grants: { ...PLAIN, enable_breaks: false } },
  alert: { id: 8006, grants: { ...PLAIN, geolocation: true, geofencing: true } },
  breaks: { id: 8007, grants: PLAIN },
  automatic: { id: 8008, grants: PLAIN },
  kinds: { id: 8009, grants: PLAIN },
  forgetful: {
    id: 8010,
    grants: { ...PLAIN, forgot_clock_out: 'missing_clock_out', forgot_clock_out_tolerance_minutes: 30 },
  },
  desktop: { id: 8011, grants: { ...PLAIN, desktop_clockin: true } },
} as const

/** The kinds of break that a policy lets people choose from. */
const KINDS_OF_BREAK: Record<number, readonly string[]> = {
  [POLICIES.plain.id]: [],
  [POLICIES.alert.id]: [],
  [POLICIES.breaks.id]: [],
  [POLICIES.automatic.id]: [],
  [POLICIES.forgetful.id]: [],
  [POLICIES.desktop.id]: [],
  [POLICIES.kinds.id]: ['Lunch', 'Coffee', 'Rest for the eyes'],
}
/**
 * For policies that the table above leaves out. An empty list there means no kinds at all, and
 * `??` keeps it empty.
 */
const USUAL_KINDS = ['Lunch', 'Coffee']

export const attendanceSettings = defineState(platform => {
  const settings = new Table<EmployeesSetting>(8101)
  const breakSettings = new Table<BreakSetting>(8201)
  const breakConfigurations = new Table<BreakConfiguration>(8301)
  const startOfYear = localNow(platform).startOf('year')

  for (const { id, grants } of Object.values(POLICIES)) {
    // Two versions each: what held last year must not decide about today.
    for (const effective_at of [day(startOfYear.minus({ years: 1 })), day(startOfYear)]) {
      // Last year's version has breaks and overtime authorization switched off whatever the policy
      // grants, so the two versions differ wherever a policy grants either.
      const isOld = effective_at < day(startOfYear)
      const setting = settings.add({
        ...grants,
        attendance_employees_policy_id: id,
        effective_at,
        enable_breaks: !isOld && grants.enable_breaks,
        overtime_authorization: !isOld && grants.overtime_authorization,
      })
      // Manual and automatic breaks exclude each other, and only `automatic` has the latter. By
      // the rule, 30 minutes of break are due after 600 hundredths of an hour, which is 6 hours.
      breakSettings.add({
        attendance_employees_setting_id: setting.id,
        rest_time: true,
        base_minimal_duration: 15,
        automatic_breaks: id === POLICIES.automatic.id,
        manual_breaks: id !== POLICIES.automatic.id,
        duration_rules: [{ id: setting.id, period_length: 600, minimal_duration: 30 }],
      })
    }
  }
  // The seeded breaks point to Lunch and Coffee by the fixed ids 8301 and 8302, and this table is
  // given 8301, so keep these two first and in this order.
  breakConfigurations.add({ name: 'Lunch', paid: false, archived: false })
  breakConfigurations.add({ name: 'Coffee', paid: true, archived: false })
  // No list of kinds names Siesta, so `breakConfigurationsOf` never returns it; that function
  // looks at names, not at `archived`.
  breakConfigurations.add({ name: 'Siesta', paid: false, archived: true })
  breakConfigurations.add({ name: 'Rest for the eyes', paid: true, archived: false })
  return { settings, breakSettings, breakConfigurations }
})

type Caller = { platform: Platform }

export function breakConfigurationsOf(from: Caller, policyId: number) {
  const kinds = KINDS_OF_BREAK[policyId] ?? USUAL_KINDS
  return attendanceSettings(from).breakConfigurations.filter(({ name }) => kinds.includes(name))
}

/** The version of an employee's settings that is in force on a day. */
export function settingOn(
  from: Caller,
  { attendance_employees_policy_id }: Employee,
  date = day(localNow(from)),
) {
  // Of the versions begun by that day the latest wins: 2026-03-05, with versions from 2025-01-01
  // and 2026-01-01, gives the second. A day before the first version gives undefined.
  return attendanceSettings(from)
    .settings.filter(
      setting =>
        setting.attendance_employees_policy_id === attendance_employees_policy_id &&
        setting.effective_at <= date,
    )
    .sort((a, b) => a.effective_at.localeCompare(b.effective_at))
    .at(-1)
}

/** The versions that are in force at some time between two days. */
export function settingsBetween(from: Caller, employee: Employee, start: string, end: string) {
  // The version already in force at `start` joins those that begin after it, up to and including
  // `end`. With versions from 2025-01-01 and 2026-01-01, the span 2025-12-15 to 2026-01-15 returns
  // both, and February 2026 only the second. If nothing was in force at `start`, `first?.id`
  // matches no row.
  const first = settingOn(from, employee, start)
  return attendanceSettings(from).settings.filter(
    setting =>
      setting.id === first?.id ||
      (setting.attendance_employees_policy_id === employee.attendance_employees_policy_id &&
        setting.effective_at > start &&
        setting.effective_at <= end),
  )
}
