import { type Expensable, ExpensableTypes, type ExpensableAttributes } from '@/data/stores/expenses'

import { isReimbursableFieldEnabled, type Identifier } from '../form/customization'
import { toRate } from '../form/rates'
import type { WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/** What was told about an exchange. */
export interface Quote {
  exchange: string
  rate: number
}

/** From which currency into which, and on which day: a rate is good for nothing else. */
const exchangeOf = ({ currency, reimbursable_currency, effective_on }: Attributes) =>
  [currency, reimbursable_currency, effective_on?.slice(0, 10)].join()

/** What the amount to be paid back follows from. */
export const basisOf = (attributes: Attributes) =>
  [attributes.payment, attributes.amount, exchangeOf(attributes)].join()

const isInKind = ({ currency, reimbursable_currency }: Attributes) =>
  !reimbursable_currency || reimbursable_currency === currency

const isAskedFor = ({ expensable, facts }: WorkingCopy, identifier: Identifier) =>
  isReimbursableFieldEnabled(facts.customizationFields, expensable.get('payment'), identifier)

/**
 * Nothing as long as nobody knows: one to one would pay out another amount than was spent. A rate that was stored before there
 * was an amount may be that of another currency.
 */
function findRate(copy: WorkingCopy): number | null {
  const [form, stored] = [copy.expensable.toJS(), copy.expensable.committedAttributes]
  if (isInKind(form)) return 1
  const exchange = exchangeOf(form)
  const isTrusted = typeof stored.reimbursable_amount === 'number' || !isAskedFor(copy, 'reimbursable_amount')
  if (isTrusted && stored.exchange_rate && exchange === exchangeOf(stored)) return stored.exchange_rate
  return copy.quote?.exchange === exchange ? copy.quote.rate : null
}

/** As the platform has stored it, with everything that it was worked out from: then that amount counts. */
const isStored = ({ committedAttributes: stored }: Expensable, form: Attributes) =>
  typeof stored.reimbursable_amount === 'number' && basisOf(form) === basisOf(stored)

/** Hundredths of a unit, times money by the unit, are cents. Until one of them changes, the stored amount counts. */
function priceTrip(copy: WorkingCopy): Attributes {
  const { touched } = copy.expensable
  if (!touched.has('mileage') && !touched.has('rate')) return {}
  const { mileage, rate } = copy.expensable.toJS()
  const amount = Math.round((mileage ?? 0) * (toRate(rate) ?? 0))
  return { amount, reimbursable_amount: amount }
}

/**
 * What the company pays back, and the rate behind it, from what the form says now. Both are always worked out together,
 * and here only: whoever changes their mind twice is where they began.
 */
export function workOutReimbursement(copy: WorkingCopy): Attributes {
  const { expensable } = copy
  if (expensable.type !== ExpensableTypes.Expense) return priceTrip(copy)
  const [form, stored] = [expensable.toJS(), expensable.committedAttributes]
  const rate = findRate(copy)
  const exchange_rate = isAskedFor(copy, 'exchange_rate') ? rate : null
  if (!isAskedFor(copy, 'reimbursable_amount')) return { exchange_rate, reimbursable_amount: null }
  if (isStored(expensable, form)) return { exchange_rate, reimbursable_amount: stored.reimbursable_amount }
  const { amount } = form
  const isKnown = typeof amount === 'number' && rate !== null
  return { exchange_rate, reimbursable_amount: isKnown ? Math.round(amount * rate) : null }
}

/** The exchange that somebody has to be asked about before the amount is known. */
export function findMissingExchange(copy: WorkingCopy) {
  const { expensable } = copy
  const form = expensable.toJS()
  const { currency, reimbursable_currency: target, effective_on: date } = form
  const isKnown =
    expensable.touched.has('reimbursable_amount') || // somebody knows better
    isStored(expensable, form) ||
    findRate(copy) !== null
  const isWorkedOut = isAskedFor(copy, 'exchange_rate') && copy.canEditExpensableField('exchange_rate')
  if (isKnown || !isWorkedOut || !currency || !target || !date) return undefined
  return { exchange: exchangeOf(form), currency, target, date }
}
