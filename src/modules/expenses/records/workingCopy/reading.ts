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

/** Of a payment by card, the bank has said these: no receipt knows better. */
const KNOWN_BY_BANK: readonly Name[] = ['merchant_name', 'currency', 'amount', 'effective_on']

const isBlank = (value: unknown) =>
  !value || (typeof value === 'string' && !value.trim()) || (Array.isArray(value) && value.length === 0)

/** The attributes of these names, where the expense has them. */
export const pick = (attributes: Attributes, names: Iterable<string>): Attributes => {
  const wanted = new Set(names)
  return Object.fromEntries(Object.entries(attributes).filter(([name]) => wanted.has(name)))
}

export function describeNew(expensable: Expensable): Attributes {
  const known = Object.entries(pick(expensable.toJS(), SENT_ALONG))
  return Object.fromEntries(known.filter(([, value]) => !isBlank(value)))
}

/** What a reading has written where nothing stood before. */
export const filledFields = (before: Attributes, after: Attributes): Attributes => {
  const known = new Map(Object.entries(before))
  const read = Object.entries(pick(after, [...READABLE, 'taxes']))
  return Object.fromEntries(read.filter(([name, value]) => isBlank(known.get(name)) && !isBlank(value)))
}

/**
 * What a reading must leave as it is. It only fills what a stored expense doesn't say yet, and beats what merely stands in
 * a new one. What somebody has emptied doesn't come back because the platform still has it. An amount and its currency are
 * taken, or left, together.
 */
export function findKept(expensable: Expensable, answer: Attributes): readonly Name[] {
  const isKept = (name: Name) => {
    const [stored, read] = [expensable.committedAttributes[name], answer[name]]
    const isTouched = expensable.touched.has(name)
    const isSaid = !isBlank(expensable.get(name)) || (!expensable.isManual && KNOWN_BY_BANK.includes(name))
    if (isSaid) return isTouched || !expensable.isNew
    return isTouched && !isBlank(read) && comparer.structural(stored, read)
  }
  const isCurrencyKept = !answer.amount || isKept('amount')
  return READABLE.filter(name => (name === 'currency' ? isCurrencyKept : isKept(name)))
}

/** Of these names, those under which the answer has something else. */
export const findDiffering = (expensable: Expensable, names: readonly Name[], answer: Attributes) =>
  names.filter(name => name in answer && !comparer.structural(expensable.get(name), answer[name]))
