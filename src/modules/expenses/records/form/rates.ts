import { readRate } from '@/core/money'
import type { ExpensableAttributes } from '@/data/stores/expenses'

import type { WorkingCopy } from '../workingCopy'
import { fieldOptions, Resources, withDefaultOption, type CustomizationOption } from './customization'

type Rate = ExpensableAttributes['rate'] | undefined

/** What is paid by the kilometre or mile. It may have more decimals than money has. */
export const toRate = (rate: Rate) => readRate(String(rate ?? 0))

/**
 * The rates on offer: those of the company, and the one that the trip was saved with, where it is none of them. Where the
 * company names none, people write their own.
 */
export function rateOptions({ expensable, facts }: WorkingCopy): readonly CustomizationOption[] {
  const options = fieldOptions(Resources.mileage, 'rate', facts.customizationFields)
  const { rate: saved } = expensable.committedAttributes
  const number = toRate(saved)
  return number && options.length > 0
    ? withDefaultOption(options, { value: String(number), label: String(saved) })
    : options
}
