import { DateTime } from 'luxon'

import { DateToStringFormat, formatDateWithLocale, timeToString } from '@/core/dates'
import { useTranslation } from '@/core/i18n'

/** How the list writes the moments of sessions, in the language of the app. */
export function useCalculateDates() {
  const { language } = useTranslation().i18n
  return {
    /** "Tuesday, March 5" */
    formatedDate: (iso: string) =>
      DateTime.fromISO(iso, { locale: language }).toLocaleString({
        weekday: 'long',
        month: 'long',
        day: 'numeric',
      }),
    /** "09:00" */
    formatedTime: (iso: string) => timeToString(language, DateTime.fromISO(iso)),
    unFormatedDate: (iso: string) => DateTime.fromISO(iso).startOf('day'),
    /** "March 05" */
    formatedMonthDay: (iso: string) =>
      formatDateWithLocale(DateTime.fromISO(iso), DateToStringFormat.monthDay),
  }
}
