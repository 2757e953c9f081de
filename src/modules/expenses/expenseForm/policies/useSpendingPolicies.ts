import { DateTime } from 'luxon'
import { useState } from 'react'

import { useAsyncData, useDebounce } from '@/core/hooks'
import { fetchQuery } from '@/data/graphql'
import { EvaluateExpensableDocument } from '@/data/graphql/generated/operations/EvaluateExpensable'
import { type Expensable, ExpensableTypes } from '@/data/stores/expenses'

import type { WorkingCopy } from '../../records/workingCopy'
import { buildEvaluatePolicyData, type SpendingPolicy } from './spendingPolicy'

/** What somebody types digit by digit is asked about once. */
const DELAY = 1000

async function evaluate(expensable: Expensable) {
  const effectiveOn = DateTime.fromISO(expensable.get('effective_on') ?? '').toISO()
  if (!effectiveOn) throw new Error('The date of the expense can’t be read')
  const { finance } = await fetchQuery(EvaluateExpensableDocument, {
    amount: expensable.get('amount') ?? 0,
    currency: expensable.get('currency') ?? '',
    category: expensable.get('category') ?? '',
    subcategory: expensable.get('subcategory') || undefined,
    effectiveOn,
    companyId: String(expensable.get('company_id') ?? ''),
    employeeId: expensable.get('employee_id') ?? 0,
    expensableId: expensable.id,
  })
  return buildEvaluatePolicyData(finance?.expenseSpendingPolicyEvaluationsConnection.nodes[0])
}

/**
 * What the company's policies say about the open expense. They are asked about another amount, category or subcategory,
 * and as soon as nothing is missing any more that they need. For observers.
 */
export function useSpendingPolicies({ expensable, facts }: WorkingCopy) {
  const [policy, setPolicy] = useState<SpendingPolicy>()
  const amount = useDebounce({ value: expensable.get('amount') || null, delay: DELAY, notDelayIf: null })
  const category = expensable.get('category')
  const subcategory = expensable.get('subcategory')
  const hasMoneyAndDay = Boolean(amount && expensable.get('currency') && expensable.get('effective_on'))
  const hasPolicies = facts.canUseSpendingPolicies && expensable.type === ExpensableTypes.Expense
  const canAsk = hasPolicies && hasMoneyAndDay && Boolean(category)

  const question = useAsyncData(
    async isLatest => {
      if (!canAsk) return
      const answer = await evaluate(expensable)
      if (isLatest()) setPolicy(answer) // until then, the last evaluation stands
    },
    [canAsk, amount, category, subcategory],
  )
  return { ...question, spendingPolicy: canAsk ? policy : undefined }
}
