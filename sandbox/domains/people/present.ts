import type { AccessModel, EmployeeModel } from '@/data/stores/people'
import type { AppRecord } from '../../core/appRecord'
import type { Call } from '../../core/domain'
import { settingOn } from '../attendance/settings'
import { company } from '../company/state'
import { filePath } from '../files/state'
import { employeePermissions } from '../rights/employeePermissions'
import { mayManage, relationTo } from '../rights/relation'
import { timeoffPolicies } from '../timeoff/policies'
import { fullName, type Access, type Employee } from './records'
import { people } from './state'

export const accessOf = (call: Call, { access_id }: Employee) => people(call).accesses.get(access_id)

export const avatarOf = (call: Call, { avatar_file_id }: Access) =>
  avatar_file_id === null ? null : filePath(call, avatar_file_id)

/** An access as the REST side tells it. */
export function presentAccess(call: Call, access: Access) {
  const record = { ...access, current: access.id === call.me.access.id } satisfies AppRecord<AccessModel>
  return { ...record, full_name: fullName(access), avatar: avatarOf(call, access) } // for who only shows the person
}

/** What belongs to nobody but the person and those who look after them. */
export const PRIVATE: (keyof Employee)[] = [
  'address_line_1',
  'address_line_2',
  'bank_number',
  'bank_number_format',
  'birthday_on',
  'city',
  'contact_name',
  'contact_number',
  'disability_percentage_cents',
  'identifier',
  'identifier_type',
  'irpf',
  'postal_code',
  'social_security_number',
  'state',
  'swift_bic',
]

/** Colleagues see how to reach somebody, not where they live and what they earn. */
export function withoutPrivateData(call: Call, employee: Employee): Employee {
  const { isSelf } = relationTo(call, employee)
  const withheld = isSelf ? employee.withheld_from_self : mayManage(call, employee) ? [] : PRIVATE
  return { ...employee, ...Object.fromEntries(withheld.map(name => [name, null])) }
}

/** An employee as the REST side tells it, with what the caller may do with them. */
export function presentEmployee(call: Call, employee: Employee) {
  const { isManager, isAdmin } = relationTo(call, employee)
  const access = accessOf(call, employee)
  const record = {
    ...withoutPrivateData(call, employee),
    attendance_employees_setting_id: settingOn(call, employee)?.id ?? null,
    timeoff_policy_id: employee.has_timeoff_policy ? timeoffPolicies(call).current : null,
    employee_group_id: employee.team_ids[0] ?? null,
    fiscal_country: company(call).legalEntities.get(employee.legal_entity_id)?.country ?? null,
    managed_by_current: isManager,
    supervised_by_current: isManager || isAdmin,
    timeoff_supervised_by_current: employee.timeoff_manager_id === call.me.employee.id || isAdmin,
    permissions: employeePermissions(call, employee),
  } satisfies AppRecord<EmployeeModel>
  // The app takes names from the access; here they say whose record it is.
  const { first_name, last_name } = access ?? {}
  return { ...record, first_name, last_name, full_name: access && fullName(access) }
}
