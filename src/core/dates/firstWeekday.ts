import { getCalendars, getLocales } from 'expo-localization'
import { Info } from 'luxon'

const SUNDAY = 7

/** The day that weeks start with in the device's settings, whatever language the app speaks: 1 is Monday. */
export function getFirstWeekday(): number {
  const fromSunday = getCalendars()[0]?.firstWeekday // here Sunday is 1
  if (fromSunday) return fromSunday === 1 ? SUNDAY : fromSunday - 1
  // A browser knows it by its region alone.
  return Info.features().localeWeek ? Info.getStartOfWeek({ locale: getLocales()[0]?.languageTag }) : SUNDAY
}
