import { ExpensableTypes } from '@/data/stores/expenses'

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

/** What the company pays back, it pays in its own currency, unless the expense says something else. */
function reimbursableCurrency({ expensable, facts }: WorkingCopy): string | null {
  const payment = expensable.get('payment')
  if (!isReimbursableFieldEnabled(facts.customizationFields, payment, 'reimbursable_currency')) return null
  return (
    expensable.get('reimbursable_currency') ?? facts.legalEntityCurrency ?? expensable.get('currency') ?? null
  )
}

type Below = [identifier: 'subcategory' | 'payment_method', parent: 'category' | 'payment']

/** The choices that are on offer below another one: a category's subcategories, the methods of a payment. */
export const optionsBelow = (copy: WorkingCopy, ...[identifier, parent]: Below) =>
  offeredOptions(fieldOptions(resourceOf(copy.expensable), identifier, copy.facts.customizationFields), {
    parent: copy.expensable.get(parent) ?? null,
    isEditable: copy.canEditExpensableField(identifier),
  })

/** What was chosen below another choice, as far as that one still offers it. */
export function keepOffered(copy: WorkingCopy) {
  const { expensable } = copy
  const findOffered = (...[identifier, parent]: Below) =>
    optionsBelow(copy, identifier, parent).find(({ id }) => id === expensable.get(identifier))?.id ?? null
  const subcategory = findOffered('subcategory', 'category')
  if (expensable.type !== ExpensableTypes.Expense) return { subcategory }
  return { subcategory, payment_method: findOffered('payment_method', 'payment') }
}

function startTrip(copy: WorkingCopy) {
  const { expensable } = copy
  expensable.commitChanges()
  expensable.set({
    ...keepOffered(copy),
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

  expensable.set({ reimbursable_currency: reimbursableCurrency(copy) })
  expensable.commitChanges()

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
    ...keepOffered(copy),
    ...(isMethodChosen && { payment_method: optionsBelow(copy, 'payment_method', 'payment')[0]?.id ?? null }),
    ...workOutReimbursement(copy),
  })
}
