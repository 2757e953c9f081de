import { DateTime } from 'luxon'

import { getCurrentAccess } from '@/data/context'

/** Whether times are shown on a 24-hour clock: as asked, else as the signed-in person prefers. */
export const check24Hours = (timeFormat?: number | null): boolean =>
  Number(timeFormat || getCurrentAccess()?.timeFormat) === 24

/** A time of day as people read it; nothing when there is none. */
export function generateTimeText(time: DateTime | string | null | undefined, is24Hours: boolean) {
  if (!time) return undefined
  const dateTime = typeof time === 'string' ? DateTime.fromISO(time) : time
  return dateTime.toLocaleString(is24Hours ? DateTime.TIME_24_SIMPLE : DateTime.TIME_SIMPLE)
}
