import { DateTime } from 'luxon'

export const isAlreadyReleased = (dateTime: DateTime) => dateTime < DateTime.now()

/** What can't be read as a date is not released. */
export const isAlreadyReleasedFromISO = (text: string) => isAlreadyReleased(DateTime.fromISO(text))
