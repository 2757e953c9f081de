/*
 * Serves contract versions, payroll policies and payroll job positions over REST. Apart from the
 * caller's own current contract, versions are reached by first asking managed for the employees
 * and then versionsOf for what they hold.
 */
import type { ContractVersionModel } from '@/data/stores/contracts'
import type { ContractVersionPayrollPolicy } from '@/modules/contracts/records/payrollPolicies'
import type { A3innuvaJobPosition } from '@/modules/tasks/detail/bodies/dataCollection/contract/a3innuvaJobPositions'
import type { AppRecord } from '../../core/appRecord'
import type { Routes } from '../../core/domain'
import { company } from '../company/state'
import { managed } from '../people/directory'
import { contracts, currentContract, versionsOf } from './state'

/**
 * Someone without a contract gets an empty object from the first route, not null.
 */
export const contractRoutes: Routes = {
  'GET /contracts/contract_versions/me': call => currentContract(call, call.me.employee) ?? {},
  'GET /contracts/contract_versions': call =>
    versionsOf(
      call,
      managed(call, call.query.numbers('employee_id')),
    ) satisfies AppRecord<ContractVersionModel>[],
  'GET /payroll_integrations/a3innuva/job_positions': call =>
    contracts(call)
      .payrollPositions.filter(
        ({ legal_entity_id }) => legal_entity_id === call.query.number('legal_entity_id'),
      )
      .map(({ code, name }) => ({ code, name })) satisfies AppRecord<A3innuvaJobPosition>[],
  'GET /contracts/payroll_policies': call => {
    // Without ids nothing matches, and the answer is an empty list.
    const ids = call.query.numbers('contract_version_ids') ?? []
    // Used for versions whose own policy is null; in a company without policies the result stays
    // null.
    const policy = company(call).payrollPolicies.find(({ company_id }) => company_id === call.me.company.id)
    return versionsOf(call, managed(call))
      .filter(({ id }) => ids.includes(id))
      .map(({ id, payroll_policy_id }) => ({
        id,
        contract_version_id: id,
        payroll_policy_id: payroll_policy_id ?? policy?.id ?? null,
      })) satisfies AppRecord<ContractVersionPayrollPolicy>[]
  },
}
