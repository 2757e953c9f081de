import { DateTime } from 'luxon'
import { comparer } from 'mobx'

import { Expensable, type ExpensableAttributes } from '@/data/stores/expenses'

import { arrivedFiles } from '../arrivedFiles'
import { askForExpense, askForExpenses } from '../storedExpenses'
import type { Sent, WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/** The expense as the platform has it, if it has one. A new one is known by its token only. */
export async function findSent({ accessToken }: WorkingCopy, { attributes }: Sent) {
  const { id, employee_id: employeeId, effective_on: date } = attributes
  if (id) return askForExpense(id)
  const now = DateTime.now()
  // Only the receipt knows the day of an expense that was made from it.
  const [from, to] = date
    ? [DateTime.fromISO(date).minus({ days: 2 }), DateTime.fromISO(date).plus({ days: 2 })]
    : [now.minus({ years: 1 }), now.plus({ days: 2 })]
  const expenses = await askForExpenses({ employee_ids: [employeeId], from: from.toISO(), to: to.toISO() })
  return expenses.find(expense => expense.access_token === accessToken)
}

/** Of the receipts that were sent, those that the platform has stored. */
export const findArrivedFiles = ({ expensable }: WorkingCopy, { files }: Sent, found: Attributes) =>
  arrivedFiles(
    files,
    new Expensable(found).files,
    expensable.files.map(({ id }) => id),
  )

/** The platform keeps no time of the day, and nothing of an empty text. */
const toKept = (name: string, value: unknown) =>
  (name === 'effective_on' && typeof value === 'string' ? value.slice(0, 10) : value) || null

/** Whether the platform's expense shows all that was sent, of which these fields were `written` by hand. */
export function hasTaken(
  copy: WorkingCopy,
  sent: Sent,
  body: Attributes,
  written: readonly string[],
  found: Attributes,
): boolean {
  const stored = new Map(Object.entries(found))
  const areFieldsTaken = Object.entries(body)
    .filter(([name]) => written.includes(name))
    .every(([name, value]) => comparer.structural(toKept(name, value), toKept(name, stored.get(name))))
  const areFilesTaken =
    findArrivedFiles(copy, sent, found).length === sent.files.length &&
    !new Expensable(found).fileIds.some(id => sent.filesIdToRemove.includes(id))
  const isSignedTaken = !sent.newlySigned || found.signed_document?.id === sent.newlySigned.id
  return areFieldsTaken && areFilesTaken && isSignedTaken
}
