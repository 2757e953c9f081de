import { type ExpensableAttributes, ExpensableTypes } from '@/data/stores/expenses'

import {
  fieldEnabled,
  fieldOptions,
  isReimbursableFieldEnabled,
  offeredOptions,
  resourceOf,
  Resources,
} from '../form/customization'
import { rateOptions, toRate } from '../form/rates'
import { workOutReimbursement } from './reimbursement'
import type { WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/** What the company pays back, it pays in its own currency, unless the expense says something else. */
export function findCurrencyPaidBack({ expensable, facts }: WorkingCopy, latest: Attributes): Attributes {
  const stored = { ...expensable.committedAttributes, ...latest }
  if (stored.resource_type === ExpensableTypes.Mileage) return {}
  const isPaidBack = isReimbursableFieldEnabled(
    facts.customizationFields,
    stored.payment,
    'reimbursable_currency',
  )
  const currency = stored.reimbursable_currency ?? facts.legalEntityCurrency ?? stored.currency ?? null
  return { reimbursable_currency: isPaidBack ? currency : null }
}

type Below = [identifier: 'subcategory' | 'payment_method', parent: 'category' | 'payment']

/** The choices that are on offer below another one: a category's subcategories, the methods of a payment. */
export const optionsBelow = (copy: WorkingCopy, ...[identifier, parent]: Below) =>
  offeredOptions(fieldOptions(resourceOf(copy.expensable), identifier, copy.facts.customizationFields), {
    parent: copy.expensable.get(parent) ?? null,
    isEditable: copy.canEditExpensableField(identifier),
  })

/** Subcategory and payment method, or null where the chosen category or payment doesn't offer them any more. */
function keepOffered(copy: WorkingCopy): Attributes {
  const { expensable } = copy
  const findOffered = (...[identifier, parent]: Below) =>
    optionsBelow(copy, identifier, parent).find(({ id }) => id === expensable.get(identifier))?.id ?? null
  const subcategory = findOffered('subcategory', 'category')
  if (expensable.type !== ExpensableTypes.Expense) return { subcategory }
  return { subcategory, payment_method: findOffered('payment_method', 'payment') }
}

function completeTrip(copy: WorkingCopy): Attributes {
  const rate = copy.expensable.get('rate')
  return { rate: toRate(rate) ? rate : (rateOptions(copy)[0]?.value ?? 0) }
}

function completeExpense(copy: WorkingCopy): Attributes {
  const { expensable, facts } = copy
  const { taxes, user_merchant, merchant_name } = expensable.toJS()
  const isMethodChosen =
    expensable.isNew && fieldEnabled(facts.customizationFields, Resources.expense, 'payment_method')
  return {
    taxes: taxes ?? [],
    vat_amount: taxes?.[0]?.amount || null,
    // The vendor on the receipt is the one that somebody would write, unless a bank has its own name for the shop.
    user_merchant: user_merchant || (expensable.isManual ? merchant_name : user_merchant),
    ...(isMethodChosen && { payment_method: optionsBelow(copy, 'payment_method', 'payment')[0]?.id ?? null }),
  }
}

/** Makes of an expense that the platform has just given one that the form can work with. None of it is anybody's edit. */
export function completeForm(copy: WorkingCopy): void {
  const { expensable } = copy
  const isTrip = expensable.type !== ExpensableTypes.Expense
  expensable.fill({ ...keepOffered(copy), ...(isTrip ? completeTrip(copy) : completeExpense(copy)) })
  expensable.fill(workOutReimbursement(copy))
}
