import { randomUUID } from 'expo-crypto'

import type { Tax } from '@/data/stores/expenses'

import { areTaxesListed, fieldType, FieldTypes, Resources, type CustomizationFields } from './customization'

/** One tax in the form: its rate in percent, and an id that only the form knows. */
export interface TaxEntry extends Tax {
  id: string
}

/** The most taxes that one expense may have. */
export const TaxesLimit = 5

const round = (number: number, decimals: number) => Number(number.toFixed(decimals))

export const newTax = (): TaxEntry => ({ id: randomUUID() })

/** The platform's taxes, or those read off a receipt, as the form holds them. */
export const buildTaxes = (taxes: readonly Tax[]): TaxEntry[] =>
  taxes.map(tax => ({
    ...tax,
    ...newTax(),
    ...(tax.percentage && { percentage: round(tax.percentage * 100, 2) }),
  }))

/** Whole hundredths first: in between, a fraction could end just below the half. */
export const taxAmountOf = ({ base_amount: base, percentage }: Tax) =>
  Math.round(Math.round((base ?? 0) * (percentage ?? 0) * 100) / 10_000)

/**
 * Fills what is still empty with what was read off a receipt: first taxes of the same rate, then the others in their order.
 * Its amount of tax is that of its own base and rate.
 */
export function mergeTaxes(current: readonly Tax[], read: readonly Tax[]): Tax[] {
  const merge = (tax: Tax, found: Tax): Tax => {
    const entered = Object.entries(tax).filter(([, value]) => value)
    const merged: Tax = { ...tax, ...found, ...Object.fromEntries(entered) }
    const isAsRead = merged.base_amount === found.base_amount && merged.percentage === found.percentage
    if (tax.amount || isAsRead) return merged
    return { ...merged, amount: taxAmountOf(merged) || merged.amount } // some receipts name no rate
  }
  const others = [...read]
  const ofSameRate = current.map(({ percentage }) => {
    const at = others.findIndex(found => percentage && found.percentage === percentage)
    return at < 0 ? undefined : others.splice(at, 1)[0]
  })
  const merged = current.map((tax, at) => {
    const found = ofSameRate[at] ?? others.shift()
    return found ? merge(tax, found) : { ...tax }
  })
  return [...merged, ...others.map(tax => ({ ...tax }))]
}

/** The form's taxes as the platform keeps them. Some companies ask for one amount in place of a list. */
export function normalizeTaxes(
  taxes: readonly Tax[],
  vatAmount: number | null | undefined,
  fields: CustomizationFields,
): Tax[] {
  if (fieldType(fields, Resources.expense, 'taxes') === FieldTypes.cents)
    return vatAmount ? [{ amount: vatAmount }] : []
  if (!areTaxesListed(fields, Resources.expense)) return []
  return taxes
    .map(({ id: _id, type: _type, percentage, ...tax }) => ({
      ...tax,
      percentage: typeof percentage === 'number' ? round(percentage / 100, 4) : null,
    }))
    .filter(tax => Object.values(tax).some(Boolean))
}
