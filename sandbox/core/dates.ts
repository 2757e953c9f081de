import { DateTime } from 'luxon'
import type { Platform } from './platform'

/** Most people of the seeds work here; those who don't carry their own zone. */
export const ZONE = 'Europe/Madrid'

export const localNow = ({ platform }: { platform: Platform }, zone = ZONE) =>
  DateTime.fromJSDate(platform.now(), { zone })

/** The day as the platform writes it, `2026-03-29`. */
export const day = (date: DateTime) => date.toFormat('yyyy-MM-dd')

export const daysFromToday = (from: { platform: Platform }, days: number) =>
  day(localNow(from).plus({ days }))

/** Every day from the first to the last, both included; none when they are not days or lie the wrong way round. */
export function daysBetween(first: string, last: string): string[] {
  const start = DateTime.fromISO(first)
  const count = Math.floor(DateTime.fromISO(last).diff(start, 'days').days) + 1
  return Array.from({ length: Math.max(0, Math.min(count || 0, 1000)) }, (_, index) =>
    day(start.plus({ days: index })),
  )
}
