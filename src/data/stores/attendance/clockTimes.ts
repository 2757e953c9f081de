import { DateTime, type Zone } from 'luxon'

const MINUTE = 60_000

/**
 * The moments at which clocks in a zone show a time ("09:05" or "09:05:30") on a day ("2024-03-31"). In the night in which
 * they go back, there may be two.
 */
export const momentsAt = (day: string, time: string, zone: Zone) =>
  DateTime.fromISO(`${day}T${time}`, { zone }).getPossibleOffsets() as [DateTime, DateTime?]

/**
 * When something began and ended, to the minute, of which only the times are known. An end before the beginning lies on the
 * next day. Where the clocks have shown a time twice, either may be meant.
 */
export function spanAt(day: string, from: string, to: string, zone: Zone): [start: DateTime, end: DateTime] {
  const [start] = momentsAt(day, from.slice(0, 5), zone)
  const ends = momentsAt(day, to.slice(0, 5), zone) // one with seconds would lie after the very minute
  return [start, ends.find(moment => moment && moment >= start) ?? ends[0].plus({ days: 1 })]
}

/** When something began. Where the clocks have shown that time twice, it was the second, unless it was seen before that. */
export function momentAt(day: string, time: string, firstSight: DateTime): DateTime {
  const [first, second] = momentsAt(day, time, firstSight.zone)
  const hadCome = second && second.toMillis() < firstSight.toMillis() + MINUTE // other clocks may be a little ahead
  return hadCome ? second : first
}

/** Whole minutes that have really passed, also over a night in which the clocks change. */
export const minutesSince = (moment: DateTime) =>
  Math.max(0, Math.floor(DateTime.now().diff(moment).as('minutes'))) // the platform's clock may be ahead

export const timeOfNow = () => DateTime.now().toFormat('HH:mm')

/**
 * The time that something which runs would get for its end now. What has begun by a clock that was ahead ends as it begins:
 * an earlier time would be taken for one on the next day.
 */
export const timeOfEndNow = (start: DateTime) =>
  DateTime.max(start, DateTime.now()).setZone(start.zone).toFormat('HH:mm')
