import type { Language } from './types'

export const language: Language = {
  // The library also formats numbers to learn their separators, which holds up the first page.
  getCode: () => navigator.language.split('-')[0] ?? '',
  tellPage(code) {
    document.documentElement.lang = code
  },
}
