import type { EmployeeModel } from '@/data/stores/people'
import { policyAuthorizationsStore } from '@/data/rights'

/** What somebody may read of their own contract is granted one by one. */
export const CONTRACT_POLICIES = [
  'contracts.see_contract_type',
  'contracts.see_start_date',
  'contracts.see_end_date',
  'contracts.see_trial_period',
  'contracts.see_trial_period_end_date',
  'contracts.see_gross_salary',
  'contracts.see_payroll_policy',
  'contracts.see_job_title',
  'contracts.see_working_hours',
  'contracts.see_working_day_type',
  'contracts.see_additional_compensation',
  'contracts.see_contract_extra_info',
] as const

export type ContractPolicy = (typeof CONTRACT_POLICIES)[number]

/** Asks all of them at once, and fails if one got no answer. That one counts as refused. */
export async function askContractPolicies(employee: EmployeeModel) {
  const answers = await Promise.allSettled(
    CONTRACT_POLICIES.map(key => policyAuthorizationsStore().authorizePolicies(key, [employee])),
  )
  for (const answer of answers) if (answer.status === 'rejected') throw answer.reason
}
