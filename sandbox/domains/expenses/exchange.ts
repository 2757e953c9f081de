import { DateTime } from 'luxon'

/** What one euro is worth, give or take what changes from day to day. */
const PER_EURO: Record<string, number> = {
  EUR: 1,
  BRL: 6.1,
  CHF: 0.94,
  GBP: 0.86,
  JPY: 164,
  MXN: 20.4,
  USD: 1.08,
}

/** Up to one per cent, the same for a day whenever it is asked for; without a day there is none. */
function changeOn(date: string | undefined) {
  const { ordinal } = DateTime.fromISO(date?.slice(0, 10) ?? '')
  return ordinal ? 1 + (((ordinal * 7) % 21) - 10) / 1000 : 1
}

/** Nothing for a currency without a rate. */
export function exchange(cents: number, from: string, to: string, date?: string): number | undefined {
  const perEuro = (currency: string) => (currency === 'EUR' ? 1 : (PER_EURO[currency] ?? 0) * changeOn(date))
  const [sold, bought] = [perEuro(from), perEuro(to)]
  return sold && bought ? Math.round((cents / sold) * bought) : undefined
}
