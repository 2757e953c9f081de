import type { EvaluateExpensableQuery } from '@/data/graphql/generated/operations/EvaluateExpensable'

type Evaluation = NonNullable<
  EvaluateExpensableQuery['finance']
>['expenseSpendingPolicyEvaluationsConnection']['nodes'][number]

/** What the company thinks of an expense. */
export interface SpendingPolicy {
  /** One that no policy is about has neither name nor look. */
  status: NonNullable<Evaluation['result']>
  category?: string
  subcategory?: string
  /** In cents, where the platform's text for it begins with a number. */
  amountAllowed?: number
  timeFrame?: string
}

/** The rules of a subcategory lie in a group below those of its category. */
export function buildEvaluatePolicyData(evaluation: Evaluation | undefined): SpendingPolicy | undefined {
  if (!evaluation?.result) return undefined
  const { spendingPolicyRules: rules = [], parentRuleGroup } = evaluation.applicableRuleGroup ?? {}
  const find = (identifier: string, among = rules) => among.find(rule => rule.identifier === identifier)

  const subcategory = find('subcategory')
  const category = subcategory ? find('category', parentRuleGroup?.spendingPolicyRules) : find('category')
  const allowed = Number.parseInt(find('amount')?.formatedValue ?? '', 10)
  return {
    status: evaluation.result,
    category: category?.formatedValue ?? undefined,
    subcategory: subcategory?.formatedValue ?? undefined,
    amountAllowed: Number.isNaN(allowed) ? undefined : allowed,
    timeFrame: find('time_frame')?.value?.[0],
  }
}
