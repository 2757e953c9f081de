import { DateTime } from 'luxon'

/** Today, with the phone's distance from UTC: after a flight, the same moment reads as another time. */
export const getDayAndOffset = () => DateTime.now().toFormat('yyyy-MM-dd ZZ')

export const getTodayDateTime = () => DateTime.now()

const isDaysFromToday = (dateTime: DateTime, days: number) =>
  dateTime.toISODate() === DateTime.now().plus({ days }).toISODate()

export const isDateTimeToday = (dateTime: DateTime) => isDaysFromToday(dateTime, 0)
export const isDateTimeTomorrow = (dateTime: DateTime) => isDaysFromToday(dateTime, 1)
export const isDateTimeYesterday = (dateTime: DateTime) => isDaysFromToday(dateTime, -1)

/** The end does not belong to the span. */
export const isDateTimeInBetween = ({ datetime, from, to }: Record<'datetime' | 'from' | 'to', DateTime>) =>
  from <= datetime && datetime < to

interface WeekdayRange {
  startDate: DateTime
  endDate: DateTime
  /** 1 is Monday, 7 is Sunday. */
  weekdays: number[]
}

/** The first day that falls on one of the weekdays. The last day of the range is not looked at. */
export function hasWeekdaysWithinDateRange({ startDate, endDate, weekdays }: WeekdayRange) {
  let day = startDate
  for (let days = 1; day < endDate; days++) {
    if (weekdays.includes(day.weekday)) return day
    // Counted from the start, or a day on which the clocks change would move the time of all after it.
    day = startDate.plus({ days })
  }
  return undefined
}

interface WeekdayDatesOptions {
  /** 1 is Monday, 7 is Sunday. */
  weekdays: number[]
  excludeDates: DateTime[]
  numberOfWeeks: number
}

/** Every such weekday of the coming weeks at the present time of day, from today to the same weekday at the end. */
export function getWeekdayDates({ weekdays, excludeDates, numberOfWeeks }: WeekdayDatesOptions): DateTime[] {
  const now = DateTime.now()
  const excluded = new Set(excludeDates.map(date => date.toISODate()))
  return Array.from({ length: numberOfWeeks * 7 + 1 }, (_, days) => now.plus({ days })).filter(
    day => weekdays.includes(day.weekday) && !excluded.has(day.toISODate()),
  )
}
