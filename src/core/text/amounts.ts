import { toCents } from '@/core/money'

export { numberParser, toCents } from '@/core/money'

export const fromCents = (cents: number) => cents / 100

export const salaryToCents = (text: string): number | null => toCents(text)

export const salaryToString = (cents: number) => String(fromCents(cents))

/** A typed decimal as the platform reads it. @spare */
export const formatDecimalParams = (text: string) => text.replaceAll(',', '.')
