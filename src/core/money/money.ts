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

/**
 * Groups of three digits with one mark between them, such as "1.234" or "12 345,60". Nobody begins one with a 0, and the
 * Arabic decimal mark (\u066b) separates none.
 */
const WITH_THOUSANDS = /^[1-9]\d{0,2}([.,'’\s])\d{3}(\1\d{3})*((?!\1)[.,\u066b]\d*)?$/

const WITHOUT_THOUSANDS = /^(\d+[.,\u066b]?\d*|[.,\u066b]\d+)$/

/** Arabic and Persian phones write digits of their own, and texts have dashes for a minus. */
const toPlain = (text: string) =>
  text
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => String(digit.charCodeAt(0) % 16))
    .replace(/[–—−]/g, '-')

/**
 * What somebody has typed, or null where it can't be told: "10 12", "1.2.3" or "35-40" are no number, and none that is
 * ten or a thousand times as high. A sign, a currency or a unit may stand around it, but no further digit of any script.
 */
export function readNumber(text: string, { hasThousands = true } = {}): number | null {
  const [, before = '', typed = '', after = ''] =
    /^([^\p{Nd}.,\u066b]*)([\d.,\u066b'’\s]*)(\P{Nd}*)$/u.exec(toPlain(text)) ?? []
  const mark = hasThousands ? WITH_THOUSANDS.exec(typed.trim())?.[1] : undefined
  const digits = mark ? typed.trim().replaceAll(mark, '') : typed.trim()
  if (!WITHOUT_THOUSANDS.test(digits) || /[-+¼-¾⅐-⅞]/.test(after)) return null
  const number = Number(digits.replace(/[,\u066b]/, '.')) * (before.includes('-') ? -1 : 1)
  return Number.isFinite(number) ? number : null
}

/** Percentages, and what is paid by the kilometre, never reach a thousand: "8.875" is a fraction there. */
export const readRate = (text: string) => readNumber(text, { hasThousands: false })

export function toCents(amount: number): number
export function toCents(amount: number | string | null | undefined): number | null
export function toCents(amount: number | string | null | undefined): number | null {
  const number = typeof amount === 'number' ? amount : numberParser(amount)
  return number === null ? null : Math.round(number * 100)
}

/** A number as a field shows it to be edited. `readNumber` would take "12.345" for thousands, so that becomes "12.3450". */
export function writeNumber(number: number): string {
  const text = String(number)
  return readNumber(text) === number ? text : `${text}0`
}

/** The same where `readRate` reads it; nothing for zero. */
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
