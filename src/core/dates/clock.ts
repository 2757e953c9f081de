import { DateTime } from 'luxon'

let getTimeFormat: () => number | null | undefined = () => undefined

/** Tells how the signed-in person reads times: on a clock of 12 or of 24 hours. */
export function setTimeFormat(getHours: () => number | null | undefined): void {
  getTimeFormat = getHours
}

export const check24Hours = () => getTimeFormat() === 24

/**
 * A time of day ("02:30") by itself, whatever offset it was written with. Read as one of today, it would move on the day
 * on which the clocks go forward: that day has no half past two.
 */
export const readTimeOfDay = (time: string) => DateTime.fromISO(time, { zone: 'utc', setZone: true })

/** A time of day as people read it; nothing when there is none. */
export function generateTimeText(time: DateTime | string | null | undefined, is24Hours: boolean) {
  if (!time) return undefined
  const dateTime = typeof time === 'string' ? readTimeOfDay(time) : time
  return dateTime.toLocaleString(is24Hours ? DateTime.TIME_24_SIMPLE : DateTime.TIME_SIMPLE)
}
