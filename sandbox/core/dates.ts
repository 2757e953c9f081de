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
