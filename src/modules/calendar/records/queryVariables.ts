import type { DateTime } from 'luxon'

/** From the first to the last moment. Answers are remembered by these very texts. */
const span = (date: DateTime, unit: 'day' | 'year') => ({
  from: date.startOf(unit).toISO() ?? '',
  to: date.endOf(unit).toISO() ?? '',
})

export const getDayCalendarQueryVariables = (date: DateTime) => span(date, 'day')

export const getCalendarQueryVariables = (date: DateTime) => span(date, 'year')
