import { getCalendars, getLocales } from 'expo-localization'

import type { Language } from './types'

export const language: Language = {
  getCode: () => getLocales()[0]?.languageCode ?? '',
  getTag: () => getLocales()[0]?.languageTag,
  getFirstWeekday() {
    const fromSunday = getCalendars()[0]?.firstWeekday // here Sunday is 1
    return fromSunday ? ((fromSunday + 5) % 7) + 1 : undefined
  },
  getDecimalSeparator: () => getLocales()[0]?.decimalSeparator ?? '.',
  tellPage: () => {},
}
