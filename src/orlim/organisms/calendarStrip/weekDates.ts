import type { DateTime } from 'luxon'

import { getFirstWeekday } from '@/core/dates'

/** The seven days of the week that a day lies in, from the device's first weekday on. */
export function getWeek(day: DateTime): DateTime[] {
  const start = day.startOf('day').minus({ days: (day.weekday - getFirstWeekday() + 7) % 7 })
  return Array.from({ length: 7 }, (_, index) => start.plus({ days: index }))
}

/** Between these lies all that a month may show: its first and last week have days of the months beside it. */
export const getSpanInSight = (month: DateTime): [first: DateTime, last: DateTime] => [
  month.startOf('month').minus({ weeks: 1 }),
  month.endOf('month').plus({ weeks: 1 }),
]

/** The weeks that a month touches, whole. */
export function getWeeksOfMonth(month: DateTime): DateTime[][] {
  const firstDay = month.startOf('month')
  const [firstCell = firstDay] = getWeek(firstDay)
  const count = Math.ceil(month.endOf('month').diff(firstCell, 'weeks').weeks)
  return Array.from({ length: count }, (_, index) => getWeek(firstCell.plus({ weeks: index })))
}
