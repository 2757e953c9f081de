import { intlFormat } from '@/core/money'
import { useCurrentCompanyCurrency, useCurrentCompanyLocale } from '@/data/context'

/** Writes cents in the company's currency, and nothing as long as that isn't known. */
export function useAmountText() {
  const currency = useCurrentCompanyCurrency()
  const locale = useCurrentCompanyLocale() ?? 'en'
  return (cents: number) => (currency ? intlFormat(cents, currency, locale) : '')
}
