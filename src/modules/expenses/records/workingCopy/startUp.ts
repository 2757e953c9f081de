import { ExpensableTypes, type ExpensableAttributes } from '@/data/stores/expenses'

import {
  fieldEnabled,
  fieldOptions,
  isReimbursableFieldEnabled,
  offeredOptions,
  resourceOf,
  Resources,
} from '../form/customization'
import { rateOptions, toRate } from '../form/rates'
import type { WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>
type ReimbursementField = 'reimbursable_amount' | 'reimbursable_currency' | 'exchange_rate'

/** What stands in a field about the money to be paid back, before anybody has touched it. */
function defaultReimbursableValue<Field extends ReimbursementField>(
  { expensable, facts }: WorkingCopy,
  identifier: Field,
  otherwise?: ExpensableAttributes[Field],
): ExpensableAttributes[Field] | null {
  if (!isReimbursableFieldEnabled(facts.customizationFields, expensable.get('payment'), identifier))
    return null
  return expensable.get(identifier) ?? otherwise ?? null
}

/** The choices that are on offer below another one: a category's subcategories, the methods of a payment. */
export const optionsBelow = (
  copy: WorkingCopy,
  identifier: 'subcategory' | 'payment_method',
  parent: 'category' | 'payment',
) =>
  offeredOptions(fieldOptions(resourceOf(copy.expensable), identifier, copy.facts.customizationFields), {
    parent: copy.expensable.get(parent) ?? null,
    isEditable: copy.canEditExpensableField(identifier),
  })

const offeredSubcategory = (copy: WorkingCopy) =>
  optionsBelow(copy, 'subcategory', 'category').find(({ id }) => id === copy.expensable.get('subcategory'))
    ?.id ?? null

function startTrip(copy: WorkingCopy) {
  const { expensable } = copy
  expensable.commitChanges()
  expensable.set({
    subcategory: offeredSubcategory(copy),
    ...(!toRate(expensable.get('rate')) && { rate: rateOptions(copy)[0]?.value ?? 0 }),
  })
}

/**
 * Makes of an expense that the platform has just given one that the form can work with. Edits are told apart from the
 * state in the middle of this: whatever is written after it counts as changed.
 */
export function startUp(copy: WorkingCopy): void {
  const { expensable, facts } = copy
  if (expensable.type !== ExpensableTypes.Expense) return startTrip(copy)

  const currency = expensable.get('currency')
  const target = defaultReimbursableValue(
    copy,
    'reimbursable_currency',
    facts.legalEntityCurrency ?? currency,
  )
  // In another currency it is another amount, which a rate will tell.
  const sameAmount = !target || target === currency ? expensable.get('amount') : undefined
  const amount = defaultReimbursableValue(copy, 'reimbursable_amount', sameAmount)
  expensable.set({ reimbursable_currency: target })
  expensable.commitChanges()

  const method = expensable.get('payment_method')
  const methods = optionsBelow(copy, 'payment_method', 'payment')
  const isMethodChosen =
    expensable.isNew && fieldEnabled(facts.customizationFields, Resources.expense, 'payment_method')
  const taxes = expensable.get('taxes') ?? []
  expensable.set({
    taxes,
    vat_amount: taxes[0]?.amount || null,
    // The vendor on the receipt is the one that somebody would write, unless a bank has its own name for the shop.
    user_merchant:
      expensable.get('user_merchant') ||
      (expensable.isManual ? expensable.get('merchant_name') : expensable.get('user_merchant')),
    subcategory: offeredSubcategory(copy),
    payment_method: (isMethodChosen ? methods[0] : methods.find(({ id }) => id === method))?.id ?? null,
    exchange_rate: defaultReimbursableValue(copy, 'exchange_rate'),
    reimbursable_amount: amount,
  })
}

/** What the amount to be paid back follows from. */
const basisOf = ({ payment, amount, currency, reimbursable_currency, effective_on }: Attributes) =>
  [payment, amount, currency, reimbursable_currency, effective_on?.slice(0, 10)].join()

/**
 * The amount to be paid back belongs to what it was worked out from. Where the form goes on with some values of its own and
 * some of the platform's, it is neither's: then it is worked out anew, by the form if a rate is needed for it.
 */
export function settleReimbursement(copy: WorkingCopy, own: Attributes, answered: Attributes): Attributes {
  const { expensable, facts } = copy
  const present = expensable.toJS()
  const basis = basisOf(present)
  if (expensable.type !== ExpensableTypes.Expense || basis === basisOf(answered)) return {}
  if (basis === basisOf(own))
    return { exchange_rate: own.exchange_rate, reimbursable_amount: own.reimbursable_amount }

  const { payment, amount, currency, reimbursable_currency: target } = present
  const isKnown =
    isReimbursableFieldEnabled(facts.customizationFields, payment, 'reimbursable_amount') &&
    (!target || target === currency)
  return { exchange_rate: null, reimbursable_amount: (isKnown && amount) || null }
}
