import { defineState } from '../../core/platform'
import type { Company } from '../company/records'
import { company } from '../company/state'

const MODULES = [
  'accounts_payable',
  'analytics',
  'ats',
  'communities',
  'competencies',
  'complaints',
  'documents',
  'engagement_insights',
  'enps',
  'expenses',
  'finance',
  'goals',
  'it_management',
  'marketplace',
  'payroll',
  'processes',
  'procurement',
  'projects',
  'review_process',
  'reviews',
  'shift_management',
  'space_control',
  'surveys',
  'time_balance',
  'time_tracking',
  'timeoff',
  'trainings',
]

const SMALL_PLAN = ['documents', 'expenses', 'space_control', 'time_tracking', 'timeoff']

/** Features of its modules that a small plan leaves out. */
const ONLY_IN_LARGE_PLAN = ['expenses_aeat', 'expenses_report_on_behalf', 'expenses_spending_policies']

/** Feature flags and whether they are on at the start. Off are those that take something away or are still rough. */
const FLAGS: Record<string, boolean> = {
  attendance_automatic_breaks: true,
  clockout_reminder: true,
  dev_disable_delegate_approval: false,
  dev_forfaitjour_in_time_management: false,
  dev_hour_balance_ui: true,
  dev_mobile_contracts: true,
  dev_mobile_goals: true,
  dev_mobile_mobx_cache: false,
  dev_packaging_paywalls: true,
  dev_time_tracking_check_open_shift: true,
  dev_time_tracking_geofencing_block: true,
  dev_time_tracking_inconsistencies: true,
  dev_timeoff_electronic_sick_leave: true,
  dev_timeoff_forbid_asking_for_day_units: false,
  dev_wallet_integration_logs: false,
  employee_chat_on_whatsapp: true,
  esignature: true,
  expenses_v2: true,
  face_recognition: false,
  hour_balance_visibility: true,
  ngo_locale: false,
  payroll: false,
  payroll_bundle: true,
  pronouns: true,
  shift_management: true,
  shift_management_swapping_shifts: true,
  time_tracking: true,
  time_tracking_autofill_timesheet: true,
  time_tracking_edit_timesheet_authorization: true,
  time_tracking_multiple_policies: false,
  time_tracking_overtime_approval: true,
  time_tracking_paid_breaks: true,
  time_tracking_tolerance: true,
  timeoff_hide_requests_in_minutes: false,
  timeoff_policy_timeline: true,
}

interface Availability {
  flags: Map<string, boolean>
  /** What a test has switched, over what the company's plan holds. */
  modules: Map<string, boolean>
  features: Map<string, boolean>
  /** Answers to named questions about rights, whoever asks and about whom. */
  policies: Map<string, boolean>
}

export const availability = defineState((): Availability => ({
  flags: new Map(Object.entries(FLAGS)),
  modules: new Map(),
  features: new Map(),
  policies: new Map(),
}))

type Caller = Parameters<typeof availability>[0]

function isModuleAvailable(from: Caller, { id }: Company, module: string): boolean {
  const hasSmallPlan = id === company(from).studio.id
  return availability(from).modules.get(module) ?? (hasSmallPlan ? SMALL_PLAN : MODULES).includes(module)
}

export const moduleAvailabilities = (from: Caller, of: Company) =>
  MODULES.map(id => ({ id, available: isModuleAvailable(from, of, id) }))

/** A feature's id begins with its module's. An id that belongs to no module is none that the platform sells. */
export function featureAvailability(from: Caller, of: Company, id: string) {
  const module = MODULES.filter(name => id.startsWith(`${name}_`)).sort((a, b) => b.length - a.length)[0]
  if (!module) return undefined
  const isLeftOut = of.id === company(from).studio.id && ONLY_IN_LARGE_PLAN.includes(id)
  const available = availability(from).features.get(id) ?? (isModuleAvailable(from, of, module) && !isLeftOut)
  return { id, module, available, name: id, company_id: of.id }
}
