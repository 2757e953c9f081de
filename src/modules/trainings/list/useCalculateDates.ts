import { DateTime } from 'luxon'

import { DateToStringFormat, formatDateWithLocale, timeToString } from '@/core/dates'
import { useTranslation } from '@/core/i18n'

/** How the list writes the moments of sessions, in the language of the app. */
export function useCalculateDates() {
  const { locale } = useTranslation().i18n
  const formatedTime = (iso: string) => timeToString(locale, DateTime.fromISO(iso))
  const formatedMonthDay = (iso: string) =>
    formatDateWithLocale(DateTime.fromISO(iso), DateToStringFormat.monthDay)
  return {
    /** "Tuesday, March 5" */
    formatedDate: (iso: string) =>
      DateTime.fromISO(iso, { locale }).toLocaleString({
        weekday: 'long',
        month: 'long',
        day: 'numeric',
      }),
    /** "09:00" */
    formatedTime,
    /** "17:00", or "March 06, 17:00" where that is another day than the one it began on. */
    formatedEnd: (start: string, end: string) => {
      const lastDay = formatedMonthDay(end)
      return lastDay === formatedMonthDay(start) ? formatedTime(end) : `${lastDay}, ${formatedTime(end)}`
    },
    unFormatedDate: (iso: string) => DateTime.fromISO(iso).startOf('day'),
    /** "March 05" */
    formatedMonthDay,
  }
}
