import { Info } from 'luxon'

import { language } from '@/platform/language'

const SUNDAY = 7

/** The day that weeks start with in the device's settings, whatever language the app speaks: 1 is Monday. */
export function getFirstWeekday(): number {
  const byRegion = () =>
    Info.features().localeWeek ? Info.getStartOfWeek({ locale: language.getTag() }) : SUNDAY
  return language.getFirstWeekday() ?? byRegion()
}
