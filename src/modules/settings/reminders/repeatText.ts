import { ALL_WEEKDAYS, WEEK_DAYS, WEEKEND_DAYS, weekdayAbbreviation } from '@/core/dates'
import { t } from '@/core/i18n'
import type { Weekday } from '@/core/storage'

const spans = [
  [ALL_WEEKDAYS, 'everyday'],
  [WEEK_DAYS, 'weekdays'],
  [WEEKEND_DAYS, 'weekends'],
] as const

/** On which days a reminder comes: by the name that they have together, else one by one. */
export function getRepeatText(weekdays: readonly Weekday[]): string {
  const span = spans.find(([days]) => days.join() === weekdays.join())
  if (span) return t(`screens.settings.notifications.time_tracking.clock_in.reminder_block.${span[1]}`)
  if (weekdays.length === 0) return t('common.none')
  return weekdays.map(weekday => weekdayAbbreviation(weekday)).join(', ')
}
