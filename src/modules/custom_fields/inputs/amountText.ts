import { getLocales } from 'expo-localization'

import type { CustomFieldValue } from '../records/values'
import { CustomFieldTypes } from '../records/vocabulary'

/**
 * An amount as people on this phone write it. Without marks between thousands: while somebody types, a mark is always
 * the one before the fraction.
 */
export function writeAmount(amount: CustomFieldValue | undefined): string {
  const isWritten = typeof amount === 'number' && amount !== 0
  return isWritten ? String(amount).replace('.', getLocales()[0]?.decimalSeparator ?? '.') : ''
}

const beginnings: Partial<Record<CustomFieldTypes, RegExp>> = {
  [CustomFieldTypes.Cents]: /^-?\d*(\.\d{0,2})?$/,
  [CustomFieldTypes.Money]: /^-?\d*(\.\d*)?$/,
}

/**
 * What a typed text means: an amount, null for none, or nothing yet. `isPossible` is false for one that can't become
 * an amount: it must not stand there, as if it were what will be saved.
 */
export function readAmount(typed: string, fieldType: CustomFieldTypes | undefined) {
  const text = typed.trim().replace(',', '.')
  const isPossible = !!(fieldType && beginnings[fieldType]?.test(text))
  if (text === '') return { isPossible, amount: null }
  const isBegun = !/\d$/.test(text)
  return { isPossible, amount: isBegun || !isPossible ? undefined : Number(text) }
}
