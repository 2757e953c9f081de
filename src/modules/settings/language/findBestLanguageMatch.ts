import { names } from '@/core/i18n'

/** An edition for a kind of company: the platform gives it, and nobody chooses it. */
const GIVEN = 'fr-ng'

export const languageKeys = Object.keys(names)
  .filter(key => key !== GIVEN)
  .sort()

const primaryOf = (locale: string) => locale.split('-')[0]?.toLowerCase()

/** The language to mark as the person's own: the same one, or another form of it. */
export function findBestLanguageMatch(keys: readonly string[], accessLocale: string): string {
  return (
    keys.find(key => key.toLowerCase() === accessLocale) ??
    keys.find(key => primaryOf(key) === primaryOf(accessLocale)) ??
    'en'
  )
}
