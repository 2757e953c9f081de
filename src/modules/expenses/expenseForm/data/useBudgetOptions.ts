/*
 * Looks up the budgets for an employee and a day in two steps: first the access id of the
 * employee, then the budgets which that access may spend. The second query waits for the first
 * through its skip condition. Both queries are returned as well, so that the caller can gather
 * them with its others.
 */
import { useAnswer } from '@/data/graphql'
import { GetBudgetOptionsDocument } from '@/data/graphql/generated/operations/GetBudgetOptions'
import { GetEmployeeAccessDocument } from '@/data/graphql/generated/operations/GetEmployeeAccess'

import type { BudgetOption } from '../../records/workingCopy'
import { useSettled } from './useSettled'

/**
 * One array for all renders, so that a missing answer does not look like a new list each time.
 */
const noBudgets: readonly { id: number; name: string | null }[] = []

/** The budgets that somebody may charge on a day. They are known by the access, not by the employee. */
export function useBudgetOptions(employeeId: number | undefined, effectiveAt: string | undefined) {
  // The -1 merely satisfies the type of the variables: without an employee the query is skipped.
  const owner = useAnswer(GetEmployeeAccessDocument, {
    skip: employeeId === undefined,
    variables: { employeeId: employeeId ?? -1 },
  })
  const accessId = owner.data?.employees?.employee?.access?.id
  // Skipped also without a day, since the budgets depend on it.
  const budgets = useAnswer(GetBudgetOptionsDocument, {
    skip: accessId === undefined || !effectiveAt,
    variables: { effectiveAt, spenderAccessIds: accessId === undefined ? [] : [accessId] },
  })
  const loading = owner.loading || budgets.loading
  const nodes = useSettled(budgets.data?.finance?.budgetsConnection.nodes ?? noBudgets, loading, employeeId)
  // A budget without a name keeps its place, with an empty label.
  const budgetOptions: BudgetOption[] = nodes.map(({ id, name }) => ({ value: id, label: name ?? '' }))
  return { budgetOptions, questions: [owner, budgets] }
}
