/*
 * Resolves groups of expenses: it lists them, adds up their contents, and creates, changes,
 * deletes and hands them in. Lists, changes and policies all start from the groups that the caller
 * may see, so a hidden group looks the same as one that doesn't exist. Changes go through one
 * wrapper, which finds the group and turns a returned text into a refusal. Totals are not stored
 * but worked out from the group's expenses whenever a field asks for them.
 */
import { DateTime } from 'luxon'
import { refusal } from '../../core/answer'
import type { Call, PolicyRule, Resolver, Resolvers } from '../../core/domain'
import { isUploadedFile } from '../../core/fields'
import { company } from '../company/state'
import { describeFile, storeFile } from '../files/state'
import { exchange } from './exchange'
import { isPaidByCard, NOT_HANDED_IN, type Expensable, type ExpenseGroup } from './records'
import { mayDeleteGroup, mayEditGroup, mayReportFor, missingFields } from './rules'
import { expenses, expensesOfGroup, handIn, ownerOf } from './state'

/**
 * A group shows when ownerOf finds its owner for this call; otherwise it is left out.
 */
const visible = (call: Call) =>
  expenses(call).groups.filter(({ owner_id }) => ownerOf(call, owner_id) !== undefined)

interface Query {
  byStatus?: string | null
  employeeIds?: number[] | null
  from?: string | null
  ids?: number[] | null
  includeAttachments?: boolean | null
  includeDrafts?: boolean | null
  to?: string | null
}

/** A group belongs to the month in which it was sent; drafts belong to none, and come with any that asks for them. */
const list: Resolver = (_source, query: Query, call) => {
  const { byStatus, employeeIds, from, ids, includeAttachments, includeDrafts, to } = query
  // Both ends count as within, and a missing one sets no limit.
  const isWithin = (moment: string) =>
    (!from || DateTime.fromISO(moment) >= DateTime.fromISO(from)) &&
    (!to || DateTime.fromISO(moment) <= DateTime.fromISO(to))
  // Filters that aren't given let everything pass, but an empty list of ids lets nothing pass. A
  // group without review_request_at skips the dates and depends on includeDrafts alone.
  const groups = visible(call).filter(
    group =>
      (!byStatus || group.status === byStatus) &&
      (!employeeIds || employeeIds.includes(group.owner_id)) &&
      (!ids || ids.includes(group.id)) &&
      (group.review_request_at ? isWithin(group.review_request_at) : includeDrafts === true),
  )
  // Works on copies: emptying file_ids on the stored groups would lose their files.
  return includeAttachments ? groups : groups.map(group => ({ ...group, file_ids: [] }))
}

/** Changes a group that the caller may see, or says why not. */
const change =
  (apply: (group: ExpenseGroup, given: Given, call: Call) => string | undefined): Resolver =>
  (_source, given: Given, call) => {
    // Without an id nothing matches, and the call is refused.
    const group = visible(call).find(({ id }) => id === given.id)
    if (!group) return refusal('There is no such group')
    // Nothing is rolled back after a refusal, so apply has to make its checks before it changes
    // anything.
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

type Part = (expensable: Expensable) => boolean

const everything: Part = () => true
/**
 * sumOf compares with this very function to pick the reimbursable amount, so a wrapper around it
 * would get the plain amount instead.
 */
const reimbursable: Part = ({ details }) => details.payment === 'reimbursable'
/**
 * Takes in expenses without a payment too, so that the two parts together make up the whole.
 */
const notReimbursable: Part = expensable => !reimbursable(expensable)

/** What was spent; of what is paid back, that, which may be in another currency. */
const sumOf = ({ details }: Expensable, part: Part) =>
  part === reimbursable && details.reimbursable_amount
    ? { amount: details.reimbursable_amount, currency: details.reimbursable_currency }
    : { amount: details.amount, currency: details.currency }

/**
 * A sum in the currency that all of it is in, or else in that of the owner's company. Without anything to add up there is
 * none.
 */
function total({ id, owner_id }: ExpenseGroup, call: Call, part: Part) {
  // Used for sums without a currency and for mixed ones; EUR if the owner's legal entity can't be
  // found or has none.
  const own = company(call).legalEntities.get(ownerOf(call, owner_id)?.legal_entity_id)?.currency ?? 'EUR'
  const sums = expensesOfGroup(call, id)
    .filter(part)
    .map(expensable => sumOf(expensable, part))
    .map(sum => ({ amount: Number(sum.amount ?? 0), currency: String(sum.currency ?? own) }))
  // With 100 cents in EUR and 108 in USD there are two currencies, so for an owner with EUR the
  // 108 become 100 and the total is 200. With USD alone, it stays in USD.
  const [first, ...others] = new Set(sums.map(({ currency }) => currency))
  if (!first) return { currency: null, amount: null }
  const currency = others.length > 0 ? own : first
  // Converted without a date, so the daily change plays no part. An amount whose currency has no
  // rate counts as 0.
  const amounts = sums.map(sum => exchange(sum.amount, sum.currency, currency) ?? 0)
  return { currency, amount: amounts.reduce((sum, amount) => sum + amount, 0) }
}

/**
 * Amount and currency come from the same calculation, so they always fit together.
 */
const totalOf =
  (field: 'amount' | 'currency', part = everything): Resolver =>
  (group: ExpenseGroup, _args, call) =>
    total(group, call, part)[field]

const never: Resolver = () => false

export const groupResolvers: Resolvers = {
  ExpensesExpensableGroup: {
    amount: totalOf('amount'),
    currency: totalOf('currency'),
    reimbursableAmount: totalOf('amount', reimbursable),
    reimbursableCurrency: totalOf('currency', reimbursable),
    notReimbursableAmount: totalOf('amount', notReimbursable),
    notReimbursableCurrency: totalOf('currency', notReimbursable),
    expensablesCount: ({ id }: ExpenseGroup, _args, call) => expensesOfGroup(call, id).length,
    files: ({ file_ids }: ExpenseGroup, _args, call) => file_ids.flatMap(id => describeFile(call, id) ?? []),
    owner: ({ owner_id }: ExpenseGroup, _args, call) => ownerOf(call, owner_id),
    addableToPayroll: never,
    anyAutomaticExpense: never,
    anyMissingPayrollCategory: never,
    removableFromPayroll: never,
    restartable: never,
    // Nobody reviews a group of their own.
    reviewable: ({ status, owner_id }: ExpenseGroup, _args, { me }) =>
      status === 'pending' && owner_id !== me.employee.id,
  },

  expensesMutations: {
    createExpensesExpensableGroup: (_source, { name }: Given, call) => {
      if (!mayReportFor(call, call.me.employee)) return refusal('You may not add expenses')
      if (!name?.trim()) return refusal('A group needs a name')
      const expensableGroup = expenses(call).groups.add({
        ...NOT_HANDED_IN,
        company_id: call.me.company.id,
        owner_id: call.me.employee.id,
        name: name.trim(),
        description: null,
        file_ids: [],
      })
      return { expensableGroup }
    },

    updateExpensesExpensableGroup: change(
      (group, { name, description, files = [], filesIdToRemove = [] }, call) => {
        // Comes before the files are stored, so that a refused change leaves none behind.
        if (!mayEditGroup(call, group)) return 'This group can’t be changed any more'
        const added = files.filter(isUploadedFile).map(file => storeFile(call, file).id)
        group.name = name?.trim() || group.name
        group.description = description ?? null
        // An empty name keeps the old one, whereas a description left out is cleared. Removal
        // looks at the files from before only, and the new ones go at the end.
        group.file_ids = [...group.file_ids.filter(id => !filesIdToRemove.includes(id)), ...added]
        return undefined
      },
    ),

    deleteExpensesExpensableGroup: change((group, _given, call) => {
      if (!mayDeleteGroup(call, group)) return 'This group can’t be deleted any more'
      // Expenses paid by card outlive their group and merely leave it; the others go with it. The
      // group itself goes last, when no expense refers to it any more.
      for (const expensable of expensesOfGroup(call, group.id)) {
        if (isPaidByCard(expensable)) expensable.group_id = null
        else expenses(call).all.remove(expensable.id)
      }
      expenses(call).groups.remove(group.id)
      return undefined
    }),

    readyToReviewExpensesExpensableGroup: change((group, _given, call) => {
      const owner = ownerOf(call, group.owner_id)
      const contents = expensesOfGroup(call, group.id)
      // The checks run from the group to its contents, and one unfinished expense holds back all
      // of them. Only then does handIn change anything.
      if (!owner || group.status !== 'draft') return 'This group was handed in before'
      if (contents.length === 0) return 'This group is empty'
      if (contents.some(expensable => missingFields(call, expensable).length > 0))
        return 'Some of its expenses are not finished'
      handIn(call, owner, group, contents)
      return undefined
    }),
  },

  expenses: { expensableGroups: list },
}

/**
 * Makes a policy out of a rule for groups; an id that is unknown or not visible to the caller is
 * simply not allowed.
 */
const groupRule =
  (allows: (call: Call, group: ExpenseGroup) => boolean): PolicyRule =>
  (call, id) => {
    const group = visible(call).find(candidate => candidate.id === id)
    return group !== undefined && allows(call, group)
  }

export const groupPolicies: Record<string, PolicyRule> = {
  'expensable_groups.edit': groupRule(mayEditGroup),
  'expensable_groups.delete': groupRule(mayDeleteGroup),
}
