/*
 * Answers questions about rights over REST and through the resolvers. Policies about an employee
 * are registered by key and run when `authorize` asks the platform for them, while rights in the
 * company come from `mayInCompany`, for each namespace and action.
 */
import type { PolicyAuthorization } from '@/data/rights/authorizations/policyAuthorizations'
import type { AppRecord } from '../../core/appRecord'
import { found, refuse } from '../../core/answer'
import type { Call, Domain, PolicyRule } from '../../core/domain'
import { Fields, isRecord } from '../../core/fields'
import { availability } from '../availability/state'
import { people } from '../people/state'
import { contextlessPermissions, mayInCompany, NAMESPACES } from './companyWide'
import { EMPLOYEE_POLICIES } from './employeePermissions'

/** One answer for each key and target, also when no target is given. */
function authorize(call: Call) {
  // A target that isn't a record becomes an empty one, so it still gets its answer.
  const targets = (call.body.list('targets') ?? []).map(target => new Fields(isRecord(target) ? target : {}))
  return (call.body.texts('policy_keys') ?? []).flatMap(policy_key => {
    const rule = call.platform.policies.get(policy_key)
    if (!rule)
      return refuse(501, `The sandbox can't answer for "${policy_key}" yet: nobody has built this policy`)
    const about = targets.length > 0 ? targets : [new Fields()]
    // Two keys and three targets give six answers. An answer set in `availability` wins over the
    // rule, even when it is false, because `??` passes over only null and undefined.
    return about.map(target => ({
      policy_key,
      target_id: target.number('target_id') ?? null,
      target_resource: target.text('target_resource') ?? null,
      authorize: availability(call).policies.get(policy_key) ?? rule(call, target.number('target_id')),
    })) satisfies Omit<AppRecord<PolicyAuthorization>, 'id'>[]
  })
}

/**
 * The rules want an employee but policies are asked with an id, so this looks the person up.
 * Without an id the question is about the caller.
 */
const employeePolicies = Object.entries(EMPLOYEE_POLICIES).map(([key, rule]): [string, PolicyRule] => [
  key,
  (call, id) =>
    rule(call, id === undefined ? call.me.employee : found(people(call).employees.get(id), 'employee')),
])

export const domain: Domain = {
  routes: {
    'GET /permissions/permissions/contextless_v2': contextlessPermissions,
    'POST /permissions/permissions/authorize_policies': authorize,
  },

  policies: Object.fromEntries(employeePolicies),

  resolvers: Object.fromEntries(
    NAMESPACES.map(namespace => [
      namespace,
      {
        // The resolver returns a function, so each action asked for gets its own answer.
        _policies: (_source: unknown, _args: object, call: Call) => (action: string) => ({
          can: mayInCompany(call, namespace, action),
        }),
      },
    ]),
  ),
}
