/*
 * Asks the platform whether policies allow something, and keeps the answers as records.
 * authorizePolicies works out which questions are still open, fetchAuthorizations sends those and
 * merges the replies, and the synchronous lookups then read what is held. A caller therefore
 * awaits authorizePolicies before it relies on a lookup.
 */
import { createSingleton } from '@/core/state'
import { hasSucceeded } from '@/data/http'
import { Collection, Model } from '@/data/rest'

/** A record that a named policy of the platform can be asked about. */
export interface PolicyTarget {
  readonly id?: number | string
  readonly policyTargetClass: string
}

interface Answer {
  id?: string
  policy_key: string
  target_id: number | null
  target_resource: string | null
  authorize: boolean
}

export class PolicyAuthorization extends Model<Answer> {
  static urlRoot = '/permissions/permissions'
}

/**
 * The id is made from the question, so a repeated answer updates its record: key 'see_pay', target
 * 12 and resource 'Person' give 'see_pay_12_Person', and without a target 'see_pay__'.
 */
const withId = (answer: Answer): Answer => ({
  ...answer,
  id: [answer.policy_key, answer.target_id ?? '', answer.target_resource ?? ''].join('_'),
})

/**
 * The platform's answers to questions such as "may I see this person's gross salary". Only what is not known yet
 * is asked, and an answer holds until somebody else signs in.
 */
export class PolicyAuthorizations extends Collection<PolicyAuthorization> {
  override readonly indexes = ['policy_key', 'target_id', 'target_resource']

  override url() {
    return '/permissions/permissions'
  }

  override model() {
    return PolicyAuthorization
  }

  override fetch(): Promise<never> {
    return Promise.reject(new Error('Use authorizePolicies instead.'))
  }

  async authorizePolicies(policyKey: string, targets: readonly PolicyTarget[] = []): Promise<this> {
    const missing = targets.filter(target => !this.findAuthorization(policyKey, target))
    // Without targets the question is about the policy itself, which is held under null for both
    // target fields.
    const isKnown = targets.length ? !missing.length : Boolean(this.findAuthorization(policyKey))
    if (!isKnown) await this.fetchAuthorizations(policyKey, missing)
    return this
  }

  async fetchAuthorizations(policyKey: string, targets: readonly PolicyTarget[]): Promise<void> {
    const question = { policy_keys: [policyKey], targets: this.targetsToParams(targets) }
    const answers = await this.rpc<Answer[]>('authorize_policies', question, { isQuestion: true })
    // Earlier answers stay because the reply covers only the missing targets. A failed call stores
    // nothing, so the next authorizePolicies asks again.
    if (hasSucceeded(answers) && Array.isArray(answers)) this.set(answers.map(withId), { remove: false })
  }

  findAuthorization(policyKey: string, target?: PolicyTarget): PolicyAuthorization | undefined {
    // Ids are compared as numbers, as they are sent, so '12' and 12 find the same answer.
    return this.find({
      policy_key: policyKey,
      target_id: target ? Number(target.id) : null,
      target_resource: target?.policyTargetClass ?? null,
    })
  }

  /**
   * False means refused or not answered yet; findAuthorization tells the two apart.
   */
  for(policyKey: string, target?: PolicyTarget): boolean {
    return this.findAuthorization(policyKey, target)?.get('authorize') ?? false
  }

  targetsToParams(targets: readonly PolicyTarget[]) {
    return targets.map(({ id, policyTargetClass }) => ({
      target_id: Number(id),
      target_resource: policyTargetClass,
    }))
  }
}

export const policyAuthorizationsStore = createSingleton(PolicyAuthorizations, { emptiedForOthers: true })
