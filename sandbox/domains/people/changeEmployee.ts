import { refuse } from '../../core/answer'
import type { Call } from '../../core/domain'
import { mayInCompany } from '../rights/companyWide'
import { EMPLOYEE_POLICIES, employeePermissions } from '../rights/employeePermissions'
import type { Employee } from './records'

/**
 * Writes into the one record that GraphQL and REST share, so that whoever sends old values along undoes what was
 * changed since. Each attribute needs its right; without one of them nothing is written.
 */
export function changeEmployee(call: Call, employee: Employee, changes: Record<string, unknown>) {
  const { edit, edit_manager } = employeePermissions(call, employee).personal
  const rights: Record<string, boolean | undefined> = {
    manager_id: edit_manager,
    timeoff_manager_id: edit_manager,
    location_id: mayInCompany(call, 'locations', 'locationManage'),
    company_identifier: EMPLOYEE_POLICIES['employee_profile.company_identifier.edit']?.(call, employee),
  }
  for (const name of Object.keys(changes)) {
    if (!(rights[name] ?? edit)) refuse(403, `You may not change this person’s ${name}`)
  }
  return Object.assign(employee, changes)
}
