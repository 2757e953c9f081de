import type { Call } from '../../core/domain'

/**
 * What everybody with regular access may do in their company, by namespace. An administrator may do everything, so
 * a namespace without an entry in its list is for administrators alone.
 */
const EVERYBODY: Record<string, string[]> = {
  apiCore: ['accessReadOrgChart', 'accessReadPeopleChart', 'companySeeEmployeeProfile'],
  apiPublic: [],
  approvals: [],
  ats: [],
  attendance: ['sidebarSeeAttendanceTopLevelItem', 'companyCalendarAccess', 'shiftAutofill'],
  billing: [],
  bookkeepersManagement: [],
  companyPage: [],
  competencies: ['assessmentsSeeOwned'],
  complaints: ['use'],
  contracts: [],
  customFields: [],
  documents: ['companySeePublicDocuments'],
  employees: [],
  expenses: ['expenseCreateExpenses', 'cardRequestSingleUseCards'],
  finance: [],
  financeInsights: [],
  goals: ['deprecatedCreateForSelf'],
  productUpdates: ['sidebarSeeProductUpdatesSubLevelItem'],
  shiftManagement: ['swapShiftCreate'],
  teams: ['companySeeTeamsSection'],
}

/** The scopes that the REST side tells about, with their actions. */
const CONTEXTLESS: Record<string, string[]> = {
  attendance: ['shiftAutofill', 'sidebarSeeAttendanceTopLevelItem'],
  documents: ['companyUseCompanyDocuments', 'companySeePublicDocuments', 'employeeManageAnyEmployeeFolder'],
  expenses: ['expenseCreateExpenses', 'expenseCreateExpensesForOthers', 'expenseManageExpenses'],
  locations: ['locationManage'],
  timeoff: ['companyManageTimeoff'],
}

export const NAMESPACES = Object.keys(EVERYBODY)

export function mayInCompany({ me }: Call, scope: string, action: string): boolean {
  if (me.access.role === 'admin') return true
  if (action === 'sidebarSeeAttendanceTopLevelItem' && !me.employee.sees_timesheets) return false
  if (scope === 'teams' && me.employee.is_from_agency) return false
  if (action === 'locationManage') return me.employee.changes_about_self === 'workplace'
  return me.employee.has_regular_access && (EVERYBODY[scope] ?? []).includes(action)
}

export const contextlessPermissions = (call: Call) =>
  Object.fromEntries(
    Object.entries(CONTEXTLESS).map(([scope, actions]) => [
      scope,
      Object.fromEntries(actions.map(action => [action, mayInCompany(call, scope, action)])),
    ]),
  )
