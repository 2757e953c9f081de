import { refusal } from '../../core/answer'
import type { Call, PolicyRule, Resolver, Resolvers } from '../../core/domain'
import { isUploadedFile } from '../../core/fields'
import { describeFile, storeFile } from '../files/state'
import { expenses, expensesOfGroup, handIn, ownerOf, type ExpenseGroup } from './state'

const visible = (call: Call) =>
  expenses(call).groups.filter(({ owner_id }) => ownerOf(call, owner_id) !== undefined)

interface Query {
  byStatus?: string | null
  employeeIds?: number[] | null
  ids?: number[] | null
  includeDrafts?: boolean | null
}

const list: Resolver = (_source, { byStatus, employeeIds, ids, includeDrafts }: Query, call) =>
  visible(call).filter(
    group =>
      (!byStatus || group.status === byStatus) &&
      (!employeeIds || employeeIds.includes(group.owner_id)) &&
      (!ids || ids.includes(group.id)) &&
      (group.status !== 'draft' || includeDrafts === true),
  )

/** Changes a group that the caller may see, or says why not. */
const change =
  (apply: (group: ExpenseGroup, given: Given, call: Call) => string | undefined): Resolver =>
  (_source, given: Given, call) => {
    const group = visible(call).find(({ id }) => id === given.id)
    if (!group) return refusal('There is no such group')
    const refused = apply(group, given, call)
    return refused ? refusal(refused) : { expensableGroup: group }
  }

interface Given {
  id?: number
  name?: string
  description?: string | null
  files?: unknown[]
  filesIdToRemove?: number[]
}

const isOpen = ({ status }: ExpenseGroup) => status === 'draft' || status === 'pending'

const sum =
  (payment?: string): Resolver =>
  ({ id }: ExpenseGroup, _args, call) =>
    expensesOfGroup(call, id)
      .filter(({ details }) => !payment || details.payment === payment)
      .reduce((total, { details }) => total + Number(details.amount ?? 0), 0)

const inEuros: Resolver = () => 'EUR'
const never: Resolver = () => false

export const groupResolvers: Resolvers = {
  ExpensesExpensableGroup: {
    amount: sum(),
    reimbursableAmount: sum('reimbursable'),
    notReimbursableAmount: sum('not_reimbursable'),
    currency: inEuros,
    reimbursableCurrency: inEuros,
    notReimbursableCurrency: inEuros,
    expensablesCount: ({ id }: ExpenseGroup, _args, call) => expensesOfGroup(call, id).length,
    files: ({ file_ids }: ExpenseGroup, _args, call) => file_ids.flatMap(id => describeFile(call, id) ?? []),
    owner: ({ owner_id }: ExpenseGroup, _args, call) => ownerOf(call, owner_id),
    addableToPayroll: never,
    anyAutomaticExpense: never,
    anyMissingPayrollCategory: never,
    removableFromPayroll: never,
    restartable: never,
    reviewable: ({ status, owner_id }: ExpenseGroup, _args, { me }) =>
      status === 'pending' && owner_id !== me.employee.id,
  },

  expensesMutations: {
    createExpensesExpensableGroup: (_source, { name }: Given, call) =>
      name?.trim()
        ? {
            expensableGroup: expenses(call).groups.add({
              company_id: call.me.company.id,
              owner_id: call.me.employee.id,
              name: name.trim(),
              description: null,
              status: 'draft',
              review_request_at: null,
              file_ids: [],
              approval_flow_id: null,
            }),
          }
        : refusal('A group needs a name'),

    updateExpensesExpensableGroup: change(
      (group, { name, description, files = [], filesIdToRemove = [] }, call) => {
        if (!isOpen(group)) return 'This group can’t be changed any more'
        const added = files.filter(isUploadedFile).map(file => storeFile(call, file).id)
        group.name = name?.trim() || group.name
        group.description = description ?? null
        group.file_ids = [...group.file_ids.filter(id => !filesIdToRemove.includes(id)), ...added]
        return undefined
      },
    ),

    deleteExpensesExpensableGroup: change((group, _given, call) => {
      if (group.status !== 'draft' && group.status !== 'rejected')
        return 'This group can’t be deleted any more'
      for (const expensable of expensesOfGroup(call, group.id)) expensable.group_id = null
      expenses(call).groups.remove(group.id)
      return undefined
    }),

    readyToReviewExpensesExpensableGroup: change((group, _given, call) => {
      const owner = ownerOf(call, group.owner_id)
      if (!owner || group.status !== 'draft') return 'This group was handed in before'
      if (expensesOfGroup(call, group.id).length === 0) return 'This group is empty'
      group.review_request_at = call.platform.now().toISOString()
      handIn(call, owner, group, `the expenses of “${group.name}”`)
      return undefined
    }),
  },

  expenses: { expensableGroups: list },
}

const groupRule =
  (allows: (group: ExpenseGroup) => boolean): PolicyRule =>
  (call, id) => {
    const group = visible(call).find(candidate => candidate.id === id)
    return group !== undefined && allows(group)
  }

export const groupPolicies: Record<string, PolicyRule> = {
  'expensable_groups.edit': groupRule(isOpen),
  'expensable_groups.delete': groupRule(({ status }) => status === 'draft' || status === 'rejected'),
}
