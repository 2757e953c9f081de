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

/** Whatever else somebody can write into the form. */
const ONLY_WRITTEN = [...SENT_ALONG, 'subcategory', 'projects'] as const satisfies readonly Name[]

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
export function findKept(expensable: Expensable, answer: Attributes): ReadonlySet<string> {
  const touched = [...expensable.touched.peek().keys()].map(String)
  const written = [...READABLE, ...ONLY_WRITTEN].filter(
    name => !isBlank(expensable.get(name)) || (!expensable.isManual && KNOWN_BY_BANK.includes(name)),
  )
  const readable = new Set<string>(READABLE)
  const isRepeated = (name: string) => {
    const [before, now] = [expensable.committedAttributes, answer].map(each => Reflect.get(each, name))
    return !isBlank(now) && comparer.structural(before, now)
  }
  const kept = new Set<string>(expensable.isNew ? written.filter(name => touched.includes(name)) : written)
  for (const name of touched) if (!readable.has(name) || isRepeated(name)) kept.add(name)
  if (kept.has('amount') || !answer.amount) kept.add('currency')
  else kept.delete('currency')
  return kept
}

/** Of these names, those under which the answer has something else. */
export function findDiffering(expensable: Expensable, names: ReadonlySet<string>, answer: Attributes) {
  const present = new Map(Object.entries(expensable.toJS()))
  const answered = Object.entries(pick(answer, names))
  return answered.flatMap(([name, value]) => (comparer.structural(present.get(name), value) ? [] : [name]))
}
