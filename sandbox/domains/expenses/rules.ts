import { refuseFields } from '../../core/answer'
import type { Call } from '../../core/domain'
import type { Employee } from '../people/records'
import { employeePermissions } from '../rights/employeePermissions'
import { mayDecide } from '../rights/relation'
import { customizationFields } from './customization'
import { isDraft, isPaidByCard, type Expensable, type ExpenseGroup } from './records'
import { expenses, expensesOfGroup, ownerOf } from './state'

export const mayReportFor = (call: Call, owner: Employee) => employeePermissions(call, owner).expenses.create

/** Once handed in, only who approves may still change it. */
export const mayEdit = (call: Call, expensable: Expensable) =>
  isDraft(expensable) || (expensable.status === 'pending' && expensable.employee_id !== call.me.employee.id)

/** Whoever sees a group may change it while it is a draft; after that, only who decides about it. */
export function mayEditGroup(call: Call, group: ExpenseGroup) {
  const owner = ownerOf(call, group.owner_id)
  return owner !== undefined && (isDraft(group) || (group.status === 'pending' && mayDecide(call, owner)))
}

/** What was refused can go, unless a card payment in it has to stay for the books. */
export const mayDeleteGroup = (call: Call, group: ExpenseGroup) =>
  isDraft(group) || (group.status === 'rejected' && !expensesOfGroup(call, group.id).some(isPaidByCard))

const isEmpty = (value: unknown) =>
  value === undefined || value === null || (typeof value === 'string' && !value.trim())

/** Whether it holds all that the company wants to know before it pays. */
export const isComplete = ({ resource_type, details }: Expensable) =>
  customizationFields.every(
    ({ resourceType, identifier, enabled, mandatory }) =>
      resourceType !== resource_type || !enabled || !mandatory || !isEmpty(details[identifier]),
  )

/** Puts an expense into a group, or takes it out of its own. Both are still drafts, and belong to the same person. */
export function moveToGroup(call: Call, expensable: Expensable, groupId: number | null) {
  if (groupId === expensable.group_id) return
  const isOpen = (id: number | null) => {
    const group = expenses(call).groups.get(id)
    return id === null || (group && isDraft(group) && group.owner_id === expensable.employee_id)
  }
  if (!isDraft(expensable) || !isOpen(groupId) || !isOpen(expensable.group_id))
    refuseFields({ group_id: ['can’t be changed any more'] })
  expensable.group_id = groupId
}
