import { DateTime } from 'luxon'

/** The moment at which clocks in a zone show a time ("09:05" or "09:05:30") on a day ("2024-03-31"). */
export const momentAt = (day: string, time: string, zone: string) =>
  DateTime.fromISO(`${day}T${time}`, { zone })

/** Whole minutes that have really passed, also over a night in which the clocks change. */
export const minutesSince = (moment: DateTime) =>
  Math.max(0, Math.floor(DateTime.now().diff(moment).as('minutes'))) // the platform's clock may be ahead

export const timeOfNow = (zone = 'default') => DateTime.now().setZone(zone).toFormat('HH:mm')
