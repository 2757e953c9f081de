import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface Attributes {
  id: number
  contract_version_id: number
  payroll_policy_id: number | null
}

export class ContractVersionPayrollPolicy extends Model<Attributes> {}

/** By which rules the versions of a contract are paid. A record has its version's id. */
export class ContractVersionsPayrollPolicies extends Collection<ContractVersionPayrollPolicy> {
  override readonly indexes = ['contract_version_id', 'payroll_policy_id']

  override url() {
    return '/contracts/payroll_policies'
  }

  override model() {
    return ContractVersionPayrollPolicy
  }
}

export const contractVersionsPayrollPolicies = createSingleton(ContractVersionsPayrollPolicies, {
  emptiedAtLogout: true,
})
