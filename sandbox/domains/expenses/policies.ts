/*
 * Judges one expense against a fixed table of limits and answers with a verdict, the policy and
 * the rule group that applied. It takes the first fitting limit of the category, compares it with
 * the amount in euro cents, and spells that limit out as rules.
 */
import { exchange } from './exchange'

/**
 * An undefined formatedValue falls back to the value: a meal limit reads '3000' in both places,
 * while supplies hold 'Infinity' and read 'No limit'.
 */
const rule = (identifier: string, value: string, formatedValue = value) => ({
  identifier,
  value: [value],
  formatedValue,
})

interface Limit {
  id: number
  /** In cents. */
  limit: number
  timeFrame: string
  subcategory?: string
  /** What the platform writes for the limit, where that is no number. */
  inWords?: string
}

const LIMIT_CURRENCY = 'EUR'

/** What may be spent on what. Everything else is no policy's business. */
const LIMITS: Record<string, readonly Limit[]> = {
  meals: [{ id: 1, limit: 3000, timeFrame: 'per_expense' }],
  travel: [{ id: 2, limit: 15_000, timeFrame: 'monthly', subcategory: 'taxi' }],
  supplies: [{ id: 3, limit: Infinity, timeFrame: 'yearly', inWords: 'No limit' }],
}

const toLabel = (id: string) => `${id.charAt(0).toUpperCase()}${id.slice(1)}`

interface Evaluated {
  amount: number
  currency: string
  effectiveOn?: string
  category: string
  subcategory?: string | null
}

export function evaluate({ amount, currency, effectiveOn, category, subcategory }: Evaluated) {
  // A limit without a subcategory covers its whole category; travel that is no 'taxi' finds none.
  const found = LIMITS[category]?.find(limit => !limit.subcategory || limit.subcategory === subcategory)
  if (!found) return { result: 'not_applicable', spendingPolicy: null, applicableRuleGroup: null }

  const { id, limit, timeFrame, inWords } = found
  // Where exchange yields nothing, the amount counts unconverted. A meal of exactly 3000 is still
  // within policy, 3001 is out.
  const spent = exchange(amount, currency, LIMIT_CURRENCY, effectiveOn) ?? amount
  const categoryRule = rule('category', category, toLabel(category))
  // A taxi gets group 2 with the subcategory rule, under parent 102 with the category rule; a meal
  // has no parent.
  const ownRules = [
    found.subcategory ? rule('subcategory', found.subcategory, toLabel(found.subcategory)) : categoryRule,
    rule('amount', String(limit), inWords),
    rule('currency', LIMIT_CURRENCY),
    rule('time_frame', timeFrame),
  ]
  return {
    result: spent > limit ? 'out_of_policy' : 'within_policy',
    spendingPolicy: { id: 1, name: 'What bakers may spend' },
    applicableRuleGroup: {
      id,
      spendingPolicyRules: ownRules,
      parentRuleGroup: found.subcategory ? { id: 100 + id, spendingPolicyRules: [categoryRule] } : null,
    },
  }
}
