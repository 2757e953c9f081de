import { getCalendars, getLocales } from 'expo-localization'

import type { Language } from './types'

export const language: Language = {
  getCode: () => getLocales()[0]?.languageCode ?? '',
  // What people prefer besides, such as Celsius, follows after "-u-".
  getTag: () => getLocales()[0]?.languageTag.split('-u-')[0],
  getFirstWeekday() {
    const fromSunday = getCalendars()[0]?.firstWeekday // here Sunday is 1
    return fromSunday ? ((fromSunday + 5) % 7) + 1 : undefined
  },
  getDecimalSeparator: () => getLocales()[0]?.decimalSeparator ?? '.',
  tellPage: () => {},
}
