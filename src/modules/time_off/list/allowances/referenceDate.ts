import { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'
import type { Cycle, PolicyTimelineItem } from '@/data/stores/timeoff'

const startOf = (day: string) => stringToDate(day, StringToDateFormat.iso).startOf('day')

/** From which day a policy's balances are seen: today while it holds, else its first or its last day. */
export function getOriginalReferenceDate(
  item: PolicyTimelineItem | undefined,
  now: DateTime = DateTime.now(),
): DateTime {
  if (!item) return now
  const start = startOf(item.start_at)
  if (now < start) return start
  if (!item.end_at) return now
  const end = startOf(item.end_at)
  return now < end ? now : end
}

/** The day of a cycle that lies nearest. */
export function referenceDateFromCycle(date: DateTime, cycle: Cycle): DateTime {
  if (cycle.containsDate(date)) return date
  return date > cycle.end ? cycle.end : cycle.begin
}
