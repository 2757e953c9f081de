import { ExpensableTypes, type ExpensableAttributes } from '@/data/stores/expenses'

import { isReimbursableFieldEnabled, type Identifier } from '../form/customization'
import { toRate } from '../form/rates'
import type { WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/** What was told about an exchange. */
export interface Quote {
  exchange: string
  rate: number
}

const needsNoExchange = ({ currency, reimbursable_currency }: Attributes) =>
  !reimbursable_currency || reimbursable_currency === currency

/** What a rate holds for, such as "USD,EUR,2026-03-16". Where nothing has to be converted, it is the currency alone. */
function exchangeOf(attributes: Attributes) {
  const { currency, reimbursable_currency: target, effective_on: date } = attributes
  return (needsNoExchange(attributes) ? [currency] : [currency, target, date?.slice(0, 10)]).join()
}

/** What the amount to be paid back follows from. */
export const basisOf = (attributes: Attributes) =>
  [attributes.payment, attributes.amount, exchangeOf(attributes)].join()

const isAskedFor = ({ expensable, facts }: WorkingCopy, identifier: Identifier) =>
  isReimbursableFieldEnabled(facts.customizationFields, expensable.get('payment'), identifier)

/**
 * What is paid back, and the rate behind it: both or neither. Nothing as long as nobody knows the rate: one to one would pay
 * out another amount than was spent.
 *
 * A receipt changes total and currency in the platform's record, and leaves the old rate beside them. So the stored rate
 * counts only if an amount to be paid back is stored, too; or if the form has no such field, or may not ask for a rate.
 */
function findReimbursement(copy: WorkingCopy): Attributes | undefined {
  const { expensable, quote } = copy
  const [form, stored] = [expensable.toJS(), expensable.committedAttributes]
  const { amount } = form
  const isAsStored = basisOf(form) === basisOf(stored)
  if (isAsStored && stored.reimbursable_amount) return stored
  const canBeAsked = isAskedFor(copy, 'reimbursable_amount') && copy.canEditExpensableField('exchange_rate')
  const kept = isAsStored && amount && !canBeAsked ? stored.exchange_rate : null
  const quoted = quote?.exchange === exchangeOf(form) ? quote.rate : null
  const exchange_rate = needsNoExchange(form) ? 1 : kept || quoted
  if (!exchange_rate) return undefined
  return amount ? { exchange_rate, reimbursable_amount: Math.round(amount * exchange_rate) } : {}
}

/** Hundredths of a unit, times money by the unit, are cents. Until one of them changes, the stored amount counts. */
function priceTrip(copy: WorkingCopy): Attributes {
  const { touched } = copy.expensable
  if (!touched.has('mileage') && !touched.has('rate')) return {}
  const { mileage, rate } = copy.expensable.toJS()
  const amount = Math.round((mileage ?? 0) * (toRate(rate) ?? 0))
  return { amount, reimbursable_amount: amount }
}

/** What is paid back, always worked out anew from what the form holds: a change that is taken back leaves no trace. */
export function workOutReimbursement(copy: WorkingCopy): Attributes {
  if (copy.expensable.type !== ExpensableTypes.Expense) return priceTrip(copy)
  const { exchange_rate = null, reimbursable_amount = null } = findReimbursement(copy) ?? {}
  return {
    exchange_rate: isAskedFor(copy, 'exchange_rate') ? exchange_rate : null,
    reimbursable_amount: isAskedFor(copy, 'reimbursable_amount') ? reimbursable_amount : null,
  }
}

/** The exchange that somebody has to be asked about before the amount is known. */
export function findMissingExchange(copy: WorkingCopy) {
  const { expensable } = copy
  const form = expensable.toJS()
  const { currency, reimbursable_currency: target, effective_on: date } = form
  const isKnown = expensable.touched.has('reimbursable_amount') || findReimbursement(copy) // somebody knows better
  const isWorkedOut = isAskedFor(copy, 'exchange_rate') && copy.canEditExpensableField('exchange_rate')
  if (isKnown || !isWorkedOut || !currency || !target || !date) return undefined
  return { exchange: exchangeOf(form), currency, target, date }
}
