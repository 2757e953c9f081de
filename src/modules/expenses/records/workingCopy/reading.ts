import { comparer } from 'mobx'

import type { Expensable, ExpensableAttributes } from '@/data/stores/expenses'

type Attributes = Partial<ExpensableAttributes>
type Name = keyof ExpensableAttributes

/** What goes with the receipt of a new expense, so that the platform's record begins with it. */
const SENT_ALONG = [
  'employee_id',
  'payment',
  'payment_method',
  'reimbursable_currency',
  'budget_id',
  'description',
  'reference',
] as const satisfies readonly Name[]

/** What can be read off a receipt. */
export const READABLE = [
  'merchant_name',
  'user_merchant',
  'merchant_tin',
  'category',
  'currency',
  'amount',
  'vat_amount',
  'effective_on',
  'document_number',
  'document_type',
] as const satisfies readonly Name[]

const isBlank = (value: unknown) =>
  !value || (typeof value === 'string' && !value.trim()) || (Array.isArray(value) && value.length === 0)

/** Those of these attributes that say something. */
const pickSaid = (attributes: Attributes, names: readonly Name[]): Attributes =>
  Object.fromEntries(names.flatMap(name => (isBlank(attributes[name]) ? [] : [[name, attributes[name]]])))

export const describeNew = (expensable: Expensable) => pickSaid(expensable.toJS(), SENT_ALONG)

/** What a reading has written where nothing stood before. */
export const filledFields = (before: Attributes, after: Attributes): Attributes =>
  pickSaid(
    after,
    [...READABLE, 'taxes' as const].filter(name => isBlank(before[name])),
  )

/**
 * What a reading must leave as it is. It only fills what a stored expense doesn't say yet, and beats what merely stands in
 * a new one. What somebody has emptied doesn't come back because the platform still has it. An amount and its currency are
 * taken, or left, together.
 */
export function findKept(expensable: Expensable, answer: Attributes): readonly Name[] {
  const isKept = (name: Name) => {
    const [stored, read] = [expensable.committedAttributes[name], answer[name]]
    const isTouched = expensable.touched.has(name)
    if (!isBlank(expensable.get(name))) return isTouched || !expensable.isNew
    return isTouched && !isBlank(read) && comparer.structural(stored, read)
  }
  const isCurrencyKept = !answer.amount || isKept('amount')
  return READABLE.filter(name => (name === 'currency' ? isCurrencyKept : isKept(name)))
}

/** Of these names, those under which the answer has something else. */
export const findDiffering = (expensable: Expensable, names: readonly Name[], answer: Attributes) =>
  names.filter(name => name in answer && !comparer.structural(expensable.get(name), answer[name]))
