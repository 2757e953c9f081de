import type { DateTime } from 'luxon'

/** The day from its first to its last moment. Answers are remembered by these very texts. */
export const getDayCalendarQueryVariables = (date: DateTime) => ({
  from: date.startOf('day').toISO() ?? '',
  to: date.endOf('day').toISO() ?? '',
})
