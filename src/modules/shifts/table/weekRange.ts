import type { DateTime } from 'luxon'

import { i18n, labelled, t } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'

export type DateRange = readonly [start: DateTime, end: DateTime]

/** The week that holds a moment, from its Monday to the end of its Sunday. */
export const buildWeekRange = (moment: DateTime): DateRange => [moment.startOf('week'), moment.endOf('week')]

/** "Week 14: Mar - Apr 2026" */
export function nameWeek([start, end]: DateRange): string {
  const monthOf = (day: DateTime) =>
    raiseFirstLetter(day.setLocale(i18n.locale).toFormat('LLL').toLocaleLowerCase(i18n.locale))
  const months = [monthOf(start), monthOf(end)]
  const week = `${t('common.week')} ${start.weekNumber}`
  if (start.year !== end.year) return labelled(week, `${months[0]} ${start.year} - ${months[1]} ${end.year}`)
  return labelled(week, `${[...new Set(months)].join(' - ')} ${start.year}`)
}
