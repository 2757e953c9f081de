import type { EmployeeModel } from '@/data/stores/people'
import { inTime } from '@/core/hooks'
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

/** Asks all of them at once. One without an answer counts as refused. */
export const askContractPolicies = (employee: EmployeeModel) =>
  Promise.allSettled(
    CONTRACT_POLICIES.map(key => inTime(policyAuthorizationsStore().authorizePolicies(key, [employee]))),
  )
