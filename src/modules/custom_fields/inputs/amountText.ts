import { numberParser } from '@/core/text'
import { language } from '@/platform/language'

import type { CustomFieldValue } from '../records/values'

/** An amount as people on this phone write it, without marks between thousands. */
export function writeAmount(amount: CustomFieldValue | undefined): string {
  const isWritten = typeof amount === 'number' && Boolean(amount)
  return isWritten ? String(amount).replace('.', language.getDecimalSeparator()) : ''
}

/** With or without marks between thousands, and with two decimals at most. */
const AMOUNT = /^-?(\d+|\d{1,3}([., ]\d{3})+)?([.,]\d{0,2})?$/

/** What a typed text means as a whole: an amount, null for none, or NaN for what can't be kept. */
export function readAmount(typed: string): number | null {
  const text = typed.trim().replace(/\s/g, ' ')
  if (text === '') return null
  return (AMOUNT.test(text) ? numberParser(text) : null) ?? NaN
}
