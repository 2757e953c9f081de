/**
 * Reads an amount as people type it, with "." or "," before the fraction and either between thousands. What
 * follows the last of them is a fraction of one or two digits; three digits are thousands: "1,234" is 1234.
 */
export function numberParser(text: string): number | null {
  const typed = text.replace(/[^\d,.-]/g, '')
  const pieces = typed.split(/[.,]/)
  const hasFraction = pieces.length > 1 && (pieces.at(-1) ?? '').length < 3
  const fraction = digitsOf(hasFraction ? pieces.pop() : '')
  const whole = digitsOf(pieces.join(''))
  if (!whole && !fraction) return null
  return Number(`${typed.startsWith('-') ? '-' : ''}${whole}.${fraction || '0'}`)
}

const digitsOf = (text = '') => text.replace(/\D/g, '')

/** Money, and whatever else the platform keeps in hundredths, as the whole number that it stores. */
export const toCents = (amount: number) => Math.round(amount * 100)

export const fromCents = (cents: number) => cents / 100

export function salaryToCents(text: string): number | null {
  const amount = numberParser(text)
  return amount !== null && Number.isFinite(amount) ? toCents(amount) : null
}

export const salaryToString = (cents: number) => String(fromCents(cents))

/** A typed decimal as the platform reads it. @spare */
export const formatDecimalParams = (text: string) => text.replaceAll(',', '.')
