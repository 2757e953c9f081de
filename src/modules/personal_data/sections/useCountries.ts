import { useMemo } from 'react'

import { useTranslation } from '@/core/i18n'
import { countriesByLocale } from '@/locales/countries'

/** The countries of the world for a selector, in the language that is spoken. */
export function useCountries() {
  const { language } = useTranslation().i18n
  return useMemo(
    () => countriesByLocale(language).map(({ value, label }) => ({ id: value, title: label })),
    [language],
  )
}
