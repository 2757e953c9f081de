/** What one euro was worth on no particular day. */
const PER_EURO: Record<string, number> = {
  EUR: 1,
  BRL: 6.1,
  CHF: 0.94,
  GBP: 0.86,
  JPY: 164,
  MXN: 20.4,
  USD: 1.08,
}

/** Nothing for a currency without a rate. */
export function exchange(cents: number, from: string, to: string): number | undefined {
  const [perEuro, wanted] = [PER_EURO[from], PER_EURO[to]]
  return perEuro && wanted && Math.round((cents / perEuro) * wanted)
}
