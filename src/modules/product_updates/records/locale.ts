import { useCurrentAccessLocale } from '@/data/context'

export const DATO_FALLBACK_LOCALE = 'en'

/** The languages in which articles are written, by the language that somebody reads the app in. */
const LOCALES: Partial<Record<string, string>> = {
  es: 'es',
  ca: 'es',
  it: 'it',
  de: 'de',
  fr: 'fr',
  pt: 'pt',
  'pt-br': 'pt_BR',
  'es-mx': 'es_MX',
  'en-gb': 'en_GB',
}

export const getDatoLocale = (code: string) => LOCALES[code] ?? DATO_FALLBACK_LOCALE

/** In which language to ask for the articles. */
export const useArticleLocale = () => getDatoLocale(useCurrentAccessLocale() || DATO_FALLBACK_LOCALE)
