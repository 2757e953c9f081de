import { can, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import type { LeaveModel } from '@/data/stores/timeoff'

/** What the signed-in person may do with the leave. Asking for a new one is a right over one's own record. */
export function getLeaveRights(leave: LeaveModel, isCreate: boolean) {
  const employee = employeeStore().current
  const { isReadonly } = leave
  const mayManageDocuments = isCreate
    ? can(Verbs.manageLeavesDocuments, employee)
    : can(Verbs.manageLeaveDocuments, leave)
  const maySave = isCreate ? can(Verbs.updateLeaves, employee) : can(Verbs.updateLeave, leave)
  return {
    isReadonly: isReadonly || !maySave, // what is typed would be gone, while a new attachment is saved
    mayManageDocuments,
    maySave,
    mayDelete: !isCreate && can(Verbs.deleteLeave, leave),
    isOpenToChanges: !isReadonly || (!!leave.leaveType?.acceptsAttachment && mayManageDocuments),
  }
}
