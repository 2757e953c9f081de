import { DateTime } from 'luxon'

import { i18n, t } from '@/core/i18n'
import { capitalizeWords } from '@/core/text'

const MONTHS = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const

const monthName = (dateTime: DateTime) => MONTHS[dateTime.month - 1] ?? 'december'

/** The name of a month that stands alone. */
const monthText = (dateTime: DateTime) => t(`common.months.${monthName(dateTime)}`)

/** The same beside a day: "12 janvier", "12 Ιανουαρίου". Catalan titles stay without the "de" of their sentences. */
export const monthBesideDay = ({ month }: DateTime) =>
  DateTime.utc(2024, month, { locale: i18n.locale }).toFormat(i18n.locale === 'el' ? 'MMMM' : 'LLLL')

export const monthAbbreviationText = (dateTime: DateTime) =>
  t(`common.abbreviatedMonths.${monthName(dateTime)}`)

/** "May", and "May 2023" when it is not of this year. */
export function getDatetimeLabel(dateTime: DateTime, hidesCurrentYear = true): string {
  const month = capitalizeWords(monthText(dateTime))
  return hidesCurrentYear && dateTime.year === DateTime.now().year ? month : `${month} ${dateTime.year}`
}

interface MonthRange {
  year: number | undefined
  from?: DateTime
  to?: DateTime
}

/** The months of one year, the newest first, as a picker lists them. Bounds in other years don't limit them. */
export function getMonthsInRange({ year, from, to }: MonthRange): { value: string; title: string }[] {
  if (!year) throw new Error('year must be provided')
  const start = within(year, from ?? DateTime.local(year, 1, 1), 1)
  const end = within(year, to ?? DateTime.local(year, 12, 31), 12)

  const months = []
  for (let month = end; month >= start; month = month.minus({ months: 1 })) {
    months.push({
      value: DateTime.local(month.year, month.month, 1).toISO() ?? '',
      title: capitalizeWords(monthText(month)), // a date's own words would be those beside a day: "de maig"
    })
  }
  return months
}

const within = (year: number, bound: DateTime, month: number) =>
  bound.year === year ? bound : bound.set({ year, month })
