import { readNumber, writeNumber } from '@/core/money'
import { language } from '@/platform/language'

import type { CustomFieldValue } from '../records/values'

/** An amount as people on this phone write it, without marks between thousands. */
export function writeAmount(amount: CustomFieldValue | undefined): string {
  const isWritten = typeof amount === 'number' && Boolean(amount)
  return isWritten ? writeNumber(amount).replace('.', language.getDecimalSeparator()) : ''
}

/** What a typed text means as a whole: an amount, null for none, or NaN for what can't be kept. */
export const readAmount = (typed: string): number | null => (typed.trim() ? (readNumber(typed) ?? NaN) : null)
