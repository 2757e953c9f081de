import type { Identifier } from '@/modules/expenses/records/form/customization'
import { refuseFields } from '../../core/answer'
import type { Call } from '../../core/domain'
import type { Employee } from '../people/records'
import { employeePermissions } from '../rights/employeePermissions'
import { mayDecide } from '../rights/relation'
import { customizationFieldsOf } from './customization'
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

/** What depends on other fields is left to the form, which knows what it has offered. */
const LEFT_TO_FORM = new Set<string>([
  'budget_id',
  'exchange_rate',
  'payment_method',
  'projects',
  'reimbursable_currency',
  'subcategory',
] satisfies Identifier[])

/** What the company wants to know before it pays, and doesn't yet. */
export const missingFields = (
  call: Call,
  { company_id, resource_type, details, file_ids, signed_document_id }: Omit<Expensable, 'id'>,
) =>
  customizationFieldsOf(call, company_id)
    .filter(field => field.resourceType === resource_type && field.mandatory)
    .map(({ identifier }) => identifier)
    .filter(name => !LEFT_TO_FORM.has(name))
    .filter(name => {
      if (name === 'files') return file_ids.length === 0 && !signed_document_id
      // What a card payment says about the vendor stays beside what the person says.
      return (
        isEmpty(Reflect.get(details, name)) && !(name === 'merchant_name' && !isEmpty(details.user_merchant))
      )
    })

/** Puts an expense into a group, or takes it out of its own. Both are still drafts, and belong to the same person. */
export function moveToGroup(call: Call, expensable: Omit<Expensable, 'id'>, groupId: number | null) {
  if (groupId === expensable.group_id) return
  const isOpen = (id: number | null) => {
    const group = expenses(call).groups.get(id)
    return id === null || (group && isDraft(group) && group.owner_id === expensable.employee_id)
  }
  if (!isDraft(expensable) || !isOpen(groupId) || !isOpen(expensable.group_id))
    refuseFields({ group_id: ['can’t be changed any more'] })
  expensable.group_id = groupId
}
