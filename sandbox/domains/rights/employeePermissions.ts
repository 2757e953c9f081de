/*
 * Decides what the caller may do with one employee, either as a whole tree of rights or as single
 * rules found by key. Both rest on how the caller relates to the employee: as themselves, as a
 * manager above them, or as an administrator of their company. Several of these can hold at once,
 * and some rights are narrowed by settings on the employee's record.
 */
import type { Call } from '../../core/domain'
import type { Employee } from '../people/records'
import { mayDecide, mayManage, maySeePay, relationTo } from './relation'

/** The tree of what the caller may do with somebody, as it goes out with the employee's record. */
export function employeePermissions(call: Call, employee: Employee) {
  const { isSelf, isAdmin, isManager } = relationTo(call, employee)
  // Agency workers see the preferred name and e-mail address on their own record only.
  const seesColleagues = isSelf || !call.me.employee.is_from_agency
  // Regular access is a trait of the caller, whereas flags such as `reports_expenses` are read
  // from the employee looked at.
  const hasRegularAccess = call.me.employee.has_regular_access
  const manages = mayManage(call, employee)
  // Not a subset that follows from `manages` alone: people manage their own record, yet approve
  // their own leave only as an administrator with no manager.
  const decides = mayDecide(call, employee)
  const changesOwn = isSelf && employee.changes_about_self === 'personal'
  // The employee's `timeoff_rights` bind only the employee. Somebody with 'none' can neither read
  // nor ask for their own leave, while their manager can still do both for them. An administrator
  // looking at their own record is bound as well.
  const asks = manages && !(isSelf && employee.timeoff_rights !== 'ask')
  return {
    bookings: { upsert: hasRegularAccess && (isSelf || isAdmin), bulk_cancel: isAdmin },
    company_documents: isAdmin,
    documents: { read: manages, edit: isAdmin || (isSelf && !employee.only_reads_documents) },
    expenses: { create: hasRegularAccess && (isAdmin || (isSelf && employee.reports_expenses)) },
    hirings: { read: isSelf || isAdmin },
    internal_documents: { see: isAdmin, edit: isAdmin },
    leaves: {
      read: manages && !(isSelf && employee.timeoff_rights === 'none'),
      create: asks,
      update: asks,
      approve: decides,
      manage_documents: manages,
    },
    personal: { edit: changesOwn || isAdmin, edit_manager: isAdmin },
    preferred_name: { read: seesColleagues },
    profile: { email: { read: seesColleagues } },
    public_documents: { see: hasRegularAccess, edit: isAdmin },
    shifts: { manage: isAdmin || isManager },
  }
}

/**
 * Makes a rule for one field, with the name fixed when the table below is built. Withholding works
 * against the employee alone, so a field listed in `withheld_from_self` stays visible to the
 * managers above them.
 */
const maySee = (name: keyof Employee) => (call: Call, employee: Employee) =>
  mayManage(call, employee) &&
  !(relationTo(call, employee).isSelf && employee.withheld_from_self.includes(name))

/** Whether somebody was at a training session. */
export function mayMarkAttendance(call: Call, employee: Employee) {
  // Being a manager isn't enough here, unlike in most of the rules that use `mayManage`.
  const { isAdmin, isSelf } = relationTo(call, employee)
  return isAdmin || (isSelf && employee.marks_own_attendance)
}

/** Rights that are asked one by one, by a key, about one employee. */
export const EMPLOYEE_POLICIES: Record<string, (call: Call, employee: Employee) => boolean> = {
  'contracts.see_additional_compensation': mayManage,
  'contracts.see_contract_extra_info': mayManage,
  'contracts.see_contract_type': mayManage,
  'contracts.see_end_date': mayManage,
  'contracts.see_gross_salary': maySeePay,
  'contracts.see_job_title': () => true,
  'contracts.see_payroll_policy': mayManage,
  'contracts.see_start_date': () => true,
  'contracts.see_trial_period': mayManage,
  'contracts.see_trial_period_end_date': mayManage,
  'contracts.see_working_day_type': mayManage,
  'contracts.see_working_hours': maySeePay,
  'employee_profile.company_identifier.edit': (call, employee) => relationTo(call, employee).isAdmin,
  'employee_profile.company_identifier.see': maySee('company_identifier'),
  'employees.irpf': maySee('irpf'),
  'projectmanagement.timerecord.create_records': mayManage,
  'session_attendance.manage': mayMarkAttendance,
}
