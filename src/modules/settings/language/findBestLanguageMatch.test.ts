/*
 * Checks which key is marked for a locale: the same one, a relative, or English.
 */
import { findBestLanguageMatch, languageKeys } from './findBestLanguageMatch'

test.each([
  ['pt-br', 'pt-br'],
  ['pt-BR', 'pt'],
  ['de-AT', 'de'],
  ['fr-ng', 'fr'],
  ['ja', 'en'],
])('somebody whose language is %s finds %s marked', (locale, expected) => {
  expect(findBestLanguageMatch(languageKeys, locale)).toBe(expected)
})
