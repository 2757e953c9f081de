import { type DateTime, Info } from 'luxon'

/** The seven days of the week that a day lies in, from the device's first weekday on. */
export function getWeek(day: DateTime): DateTime[] {
  const start = day.startOf('day').minus({ days: (day.weekday - Info.getStartOfWeek() + 7) % 7 })
  return Array.from({ length: 7 }, (_, index) => start.plus({ days: index }))
}

/** The weeks that a month touches, whole. */
export function getWeeksOfMonth(month: DateTime): DateTime[][] {
  const weeks = []
  let week = getWeek(month.startOf('month'))
  while (week[0] && week[0] <= month.endOf('month')) {
    weeks.push(week)
    week = getWeek(week[0].plus({ days: 7 }))
  }
  return weeks
}
