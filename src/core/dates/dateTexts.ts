import { DateTime } from 'luxon'

import { i18n } from '@/core/i18n'
import { language } from '@/platform/language'

import { dateFormatByLocale, dateFormatWithTimeByLocale, type DateDisplay } from './patterns'
import { stringToDate } from './platformDates'

/** In the interface language, as "May 01, 2024". */
export function formatDateWithLocale(date: Date | DateTime, format: DateDisplay = 'longMonthDay') {
  const dateTime = date instanceof Date ? DateTime.fromJSDate(date) : date
  return write(inLanguage(dateTime), dateFormatByLocale(i18n.language, format))
}

/** In the interface language, as "May 01, 2024 09:05". */
export function formatStringDatetime(text: string, format: DateDisplay = 'longMonthDay') {
  return write(inLanguage(stringToDate(text, 'iso')), dateFormatWithTimeByLocale(i18n.language, format))
}

/** In the interface language, as "May 2024": the month as it is written without a day. */
export const formatBackendDateToMonthYear = (dateTime: DateTime) => write(inLanguage(dateTime), 'LLL yyyy')

const inLanguage = (dateTime: DateTime) => dateTime.setLocale(i18n.locale)

/**
 * The phone's engine reckons old days by today's clock rules, and its Intl, which gives the names, by those of then: one's
 * first of August is the other's last evening of July. In UTC they agree.
 */
const write = (dateTime: DateTime, pattern: string) =>
  dateTime.setZone('utc', { keepLocalTime: true }).toFormat(pattern)

/** With the pattern of the phone's own language unless another is given. */
export function dateToLocaleFormat(date: Date, locale = language.getTag()) {
  return write(DateTime.fromJSDate(date), dateFormatByLocale(locale, 'longMonthDay'))
}

/** The day as "2024-05-01", in every language. @spare */
export const dateToString = (_locale: string | null | undefined, dateTime: DateTime) =>
  dateTime.toISODate() ?? ''

/** The time as "09:05", in every language; seconds only show when there are any. */
export const timeToString = (_locale: string | null | undefined, dateTime: DateTime) =>
  dateTime.toISOTime({ suppressSeconds: true, includeOffset: false }) ?? ''

/** The same, as a clock in that zone shows it. */
export const timeToStringWithTimezone = (
  dateTime: DateTime,
  locale: string | null | undefined,
  zone: string | null | undefined,
) => timeToString(locale, zone ? dateTime.setZone(zone) : dateTime)

/** The time on the clock that the date-time's own locale uses: "9:05 AM" or "9:05". */
export const dateTimeToTimeString = (dateTime: DateTime) => dateTime.toLocaleString(DateTime.TIME_SIMPLE)

/** "9:00 AM" becomes "9 AM"; clocks of 24 hours keep their minutes. The blank may be a narrow one. */
export const shortenFullHours = (text: string) => text.replace(/:00(?=\s(AM|PM))/g, '')
