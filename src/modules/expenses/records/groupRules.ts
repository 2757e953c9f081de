import { policyAuthorizationsStore, type PolicyTarget } from '@/data/rights'

import type { ExpenseGroup } from './groups'

const GROUP_CLASS = 'Expenses::ExpensableGroup'

type Judged = Pick<ExpenseGroup, 'id' | 'status'>

export const isDraftGroup = ({ status }: Judged) => status === 'draft'
export const isPendingGroup = ({ status }: Judged) => status === 'pending'
/** @spare */
export const isApprovedGroup = ({ status }: Judged) => status === 'approved'
export const isRejectedGroup = ({ status }: Judged) => status === 'rejected'

export const createGroupPolicyTarget = ({ id }: Judged): PolicyTarget => ({
  id,
  policyTargetClass: `::${GROUP_CLASS}`,
})

const isGranted = (policy: string, group: Judged) =>
  policyAuthorizationsStore().for(policy, createGroupPolicyTarget(group))

/** What depends on the platform's own answer is false until `askGroupPolicies` has brought that. */
export const canEditGroup = (group: Judged) =>
  isDraftGroup(group) || (isPendingGroup(group) && isGranted('expensable_groups.edit', group))

export const canDeleteGroup = (group: Judged) =>
  isDraftGroup(group) || (isRejectedGroup(group) && isGranted('expensable_groups.delete', group))

export const canSendGroupForApproval = (group: Judged & Pick<ExpenseGroup, 'expensablesCount'>) =>
  isDraftGroup(group) && Number(group.expensablesCount) > 0

/** Asks the platform what may be done with a group, as far as its status doesn't say. */
export async function askGroupPolicies(group: Judged) {
  const ask = (policy: string) =>
    policyAuthorizationsStore().authorizePolicies(policy, [createGroupPolicyTarget(group)])
  if (isPendingGroup(group)) await ask('expensable_groups.edit')
  if (isRejectedGroup(group)) await ask('expensable_groups.delete')
}
