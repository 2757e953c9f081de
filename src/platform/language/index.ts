import { getLocales } from 'expo-localization'

import type { Language } from './types'

export const language: Language = {
  getCode: () => getLocales()[0]?.languageCode ?? '',
  tellPage: () => {},
}
