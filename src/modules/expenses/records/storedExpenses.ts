import { DateTime } from 'luxon'

import { createOnce, requireSuccess } from '@/data/http'
import { ExpensableCollection, type ExpensableAttributes } from '@/data/stores/expenses'

type Attributes = Partial<ExpensableAttributes>

/** Expenses as the platform has them by now, whatever their status and group, with their receipts. */
export async function askForExpenses(which: object): Promise<Attributes[]> {
  const found = new ExpensableCollection() // in the month's own, whatever is asked for would be listed
  const everything = { include_grouped: true, include_manual_drafts: true, include_attachments: true }
  requireSuccess(await found.fetch({ data: { ...which, ...everything }, awaitForNetwork: true }))
  return found.toJS()
}

/** One of them, or nothing when it is gone. */
export const askForExpense = async (id: number): Promise<Attributes | undefined> =>
  (await askForExpenses({ ids: [id] })).find(expense => expense.id === id)

/** A new expense of which only the token is known that went with it, each time that it was sent. */
export async function findByToken(accessToken: string, sent: readonly Attributes[]) {
  const now = DateTime.now()
  // Only the receipt knows the day of an expense that was made from it.
  const days = sent.flatMap(({ effective_on: day }) =>
    day ? [DateTime.fromISO(day)] : [now.minus({ years: 1 }), now],
  )
  const found = await askForExpenses({
    employee_ids: [...new Set(sent.map(({ employee_id }) => employee_id))],
    from: DateTime.min(now, ...days)
      .minus({ days: 2 })
      .toISO(),
    to: DateTime.max(now, ...days)
      .plus({ days: 2 })
      .toISO(),
  })
  return found.find(expense => expense.access_token === accessToken)
}

/** Puts an expense into a group; without one, takes it out of its own. */
export function moveExpense(id: number, groupId: number | null): Promise<readonly Attributes[]> {
  const move = async () => {
    const [name, body] = groupId
      ? ['bulk_add_to_group', { ids: [id], group_id: groupId }]
      : ['bulk_remove_from_group', { ids: [id] }]
    return requireSuccess(await new ExpensableCollection().rpc<Attributes[]>(name, body))
  }
  const findMoved = async () => {
    const expense = await askForExpense(id)
    return expense && (expense.group_id ?? null) === groupId ? [expense] : undefined
  }
  return createOnce(`group of expense ${id}`, groupId, { create: move, find: findMoved, change: move })
}
