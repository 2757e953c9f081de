import { DateTime } from 'luxon'

/** What a date text of the platform looks like: a day ("2024-05-01"), or a moment in ISO 8601. */
export const StringToDateFormat = { backend: 'backend', iso: 'iso' } as const

/** A text that is no date gives an invalid date-time, which compares false with every other. */
export function stringToDate(
  text: string | null | undefined,
  format?: keyof typeof StringToDateFormat,
): DateTime {
  return format === 'iso' ? DateTime.fromISO(text ?? '') : DateTime.fromFormat(text ?? '', 'yyyy-LL-dd')
}

export function backendStringToJSDate(text: string): Date | undefined {
  const day = stringToDate(text)
  return day.isValid ? day.toJSDate() : undefined
}

export const dateToBackendFormat = (date: Date) => dateToBackendString(DateTime.fromJSDate(date))

export const dateToBackendString = (dateTime: DateTime) => dateTime.toISODate() ?? ''
