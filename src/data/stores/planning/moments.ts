import { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'

/** A moment of an answer; invalid when it is missing. */
export const momentOf = (value: string | DateTime | null | undefined): DateTime =>
  DateTime.isDateTime(value) ? value : stringToDate(value, StringToDateFormat.iso)

/** Each by its own clock. */
export const isSameCalendarDay = (one: DateTime, other: DateTime): boolean =>
  one.isValid && one.toISODate() === other.toISODate()
