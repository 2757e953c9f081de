import { toLocale } from '@/core/i18n'

/**
 * Amounts as people type them, as the platform stores them, and as lists show them. An amount is a whole number of
 * cents, hundredths of any currency, those included that officially have no decimals or three of them.
 */

/**
 * Reads a typed number, whichever of "." and "," somebody puts before the decimals. At most `scale` digits after the last
 * of them are decimals; more of them are thousands.
 */
export function numberParser(text: string | null | undefined, scale = 2): number | null {
  const typed = (text ?? '').replace(/[^\d,.-]/g, '')
  const groups = typed.split(/[,.]/)
  const decimals = groups.length > 1 && (groups.at(-1) ?? '').length <= scale ? groups.pop() : ''
  const digits = groups.join('').replaceAll('-', '')
  if (!digits && !decimals) return null
  const number = Number(`${typed.startsWith('-') ? '-' : ''}${digits || 0}.${decimals || 0}`)
  return Number.isFinite(number) ? number : null
}

export function toCents(amount: number): number
export function toCents(amount: number | string | null | undefined): number | null
export function toCents(amount: number | string | null | undefined): number | null {
  const number = typeof amount === 'number' ? amount : numberParser(amount)
  return number === null ? null : Math.round(number * 100)
}

/** What a field shows for a number that can be edited; nothing for zero. */
export const fromNumberToString = (number: number | null | undefined): string =>
  number ? String(number) : ''

/** What a field shows for an amount that can be edited; nothing for zero. */
export const fromCents = (cents: number | null | undefined): string =>
  fromNumberToString(cents && cents / 100)

/** Making one takes longer than a row of a list has. */
const formats = new Map<string, Intl.NumberFormat>()

function getFormat(currency: string, locale: string | undefined): Intl.NumberFormat {
  const key = `${currency} ${locale}`
  const format =
    formats.get(key) ??
    new Intl.NumberFormat(locale && toLocale(locale), {
      style: 'currency',
      currency,
      minimumFractionDigits: 0,
      maximumFractionDigits: 2,
    })
  formats.set(key, format)
  return format
}

/** An amount to read: "€1,000", "12,5€". Without a known currency it throws: ask for one first. */
export const intlFormat = (cents: number, currency: string, locale?: string): string =>
  getFormat(currency, locale)
    .format(cents / 100)
    .replace(/\s/g, '')
