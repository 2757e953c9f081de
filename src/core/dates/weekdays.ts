import { Info } from 'luxon'

import { i18n, t } from '@/core/i18n'
import type { Weekday } from '@/core/storage'

export const WEEK_DAYS: readonly Weekday[] = ['1', '2', '3', '4', '5']
export const WEEKEND_DAYS: readonly Weekday[] = ['6', '7']
export const ALL_WEEKDAYS = [...WEEK_DAYS, ...WEEKEND_DAYS]

const NAMES = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const

/** The name of a weekday, given by its ISO number. */
export function weekdayText(weekday: Weekday | number): string {
  const name = NAMES[Number(weekday) - 1]
  if (!name) throw new Error(`Unexpected weekday number: ${weekday}`)
  return t(`common.days.${name}`)
}

/** "Mon": what the language itself writes, as the first letters can stand for two days ("dimarts", "dimecres"). */
export function weekdayAbbreviation(weekday: Weekday | number, locale: string = i18n.locale): string {
  const name = Info.weekdays('short', { locale })[Number(weekday) - 1]?.replace(/\.$/, '') ?? ''
  return name.charAt(0).toLocaleUpperCase(locale) + name.slice(1)
}

/** The seven names, Monday first, also in languages that the app has no texts for. */
export const getLocalizedWeekdays = (locale: string = i18n.locale): string[] =>
  Info.weekdays('long', { locale }).map(
    name => name.charAt(0).toLocaleUpperCase(locale) + name.slice(1).toLocaleLowerCase(locale),
  )
