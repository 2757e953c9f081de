import type { Model, ModelClass } from '@/data/rest'

import type { Policy } from './Policy'
import type { Verb } from './verbs'

type PolicyClass<Record extends Model<object>> = new (target: Record) => Policy<Record>

const policies = new Map<unknown, (target: Model<object>) => Policy<Model<object>>>()

/** Each kind of record names the policy that answers for it, where the record's class is declared. */
export function registerPolicy<Record extends Model<object>>(
  RecordClass: ModelClass<Record>,
  PolicyOfRecord: PolicyClass<Record>,
) {
  policies.set(
    RecordClass,
    target => new PolicyOfRecord(target as Record) as unknown as Policy<Model<object>>,
  )
}

/**
 * Whether the signed-in person may do this with the record. The policy is that of exactly the record's class; a
 * record without one, and no record at all, may have nothing done to it.
 */
export function can(verb: Verb, target?: Model<object> | null): boolean {
  const policyOf = target && policies.get(target.constructor)
  return policyOf ? policyOf(target).can(verb) : false
}
