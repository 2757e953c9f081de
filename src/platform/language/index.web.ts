import type { Language } from './types'

export const language: Language = {
  // The library also formats numbers to learn their separators, which holds up the first page.
  getCode: () => navigator.language.split('-')[0] ?? '',
  getTag: () => navigator.language || undefined,
  getFirstWeekday: () => undefined,
  getDecimalSeparator: () => (1.1).toLocaleString(navigator.language || undefined).charAt(1),
  tellPage(code) {
    document.documentElement.lang = code
  },
}
