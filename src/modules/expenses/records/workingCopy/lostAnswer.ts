import { DateTime } from 'luxon'

import { Expensable, type ExpensableAttributes } from '@/data/stores/expenses'

import { arrivedFiles } from '../arrivedFiles'
import { askForExpense, askForExpenses } from '../storedExpenses'
import { handIn } from './requests'
import type { Lost, Sent, WorkingCopy } from './WorkingCopy'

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

/** What the platform keeps nothing of. */
const isEmpty = (value: unknown): boolean => (Array.isArray(value) ? value.every(isEmpty) : !value)

/** Whether a value is stored as it was sent. What stands in lists gets an id and a kind from the platform. */
function isKept(sent: unknown, stored: unknown): boolean {
  if (isEmpty(sent) || isEmpty(stored)) return isEmpty(sent) && isEmpty(stored)
  if (typeof sent !== 'object' || typeof stored !== 'object') return sent === stored
  const kept = new Map(Object.entries(stored as object))
  const hasAll = !Array.isArray(sent) || sent.length === kept.size
  return hasAll && Object.entries(sent as object).every(([name, value]) => isKept(value, kept.get(name)))
}

/** Whether the platform's expense shows all that a request has carried. */
export function hasArrived(copy: WorkingCopy, { request, body, sent, written }: Lost, found: Attributes) {
  if (request === handIn && new Expensable(found).isDraft) return false
  if (copy.expensable.isNew) return true // it was made by this request

  const stored = new Map(Object.entries(found))
  const toDay = (name: string, value: unknown) =>
    name === 'effective_on' && typeof value === 'string' ? value.slice(0, 10) : value
  const areFieldsKept = Object.entries(body)
    .filter(([name]) => written.includes(name))
    .every(([name, value]) => isKept(toDay(name, value), toDay(name, stored.get(name))))
  const areFilesKept =
    findArrivedFiles(copy, sent, found).length === sent.files.length &&
    !new Expensable(found).fileIds.some(id => sent.filesIdToRemove.includes(id))
  const isSignedKept = !sent.newlySigned || found.signed_document?.id === sent.newlySigned.id
  return areFieldsKept && areFilesKept && isSignedKept
}
