import { randomUUID } from 'expo-crypto'
import { DateTime } from 'luxon'

import { ALL_WEEKDAYS, getWeekdayDates, readTimeOfDay } from '@/core/dates'
import type { ClockInReminder, Weekday } from '@/core/storage'

/** How far ahead notifications are scheduled. Every signed-in start moves the end on. */
export const WEEKS_AHEAD = 8

/** Monday first. They stand nowhere but in the notifications. */
export const getReminderWeekdays = ({ notifications }: ClockInReminder): Weekday[] =>
  ALL_WEEKDAYS.filter(weekday => notifications.some(notification => notification.weekday === weekday))

/** Without one, a reminder never comes. */
export const hasWeekday = ({ notifications }: ClockInReminder) => notifications.length > 0

/**
 * The time of day as it was written. It may carry the offset of the day on which it was set, which means nothing:
 * nine o'clock stays nine o'clock after the clocks have changed, and in another country.
 */
export const getReminderTime = ({ timeISO }: Pick<ClockInReminder, 'timeISO'>): DateTime =>
  readTimeOfDay(timeISO)

/** Ten minutes ahead, so that a new reminder soon shows what it does, and on the minute, as people see it. */
export const buildNewReminder = (weekdays: readonly Weekday[]): ClockInReminder => ({
  id: randomUUID(),
  timeISO: DateTime.now().plus({ minutes: 10 }).startOf('minute').toISOTime(),
  notifications: weekdays.map(weekday => ({ weekday, identifier: null })),
})

/**
 * One notification for each date, since a weekly one could not leave days out. A weekday without any date left
 * keeps its place by an entry that is not scheduled.
 */
function createNotifications(
  reminder: ClockInReminder,
  weekdays: readonly Weekday[],
  daysOff: DateTime[],
): ClockInReminder['notifications'] {
  const { hour, minute, second, millisecond } = getReminderTime(reminder)
  return weekdays.flatMap((weekday): ClockInReminder['notifications'] => {
    const notifications = getWeekdayDates({
      weekdays: [Number(weekday)],
      excludeDates: daysOff,
      numberOfWeeks: WEEKS_AHEAD,
    })
      .map(date => date.set({ hour, minute, second, millisecond }))
      .filter(date => date > DateTime.now())
      .map(date => date.toISO() ?? '')
      .map(datetime => ({ weekday, identifier: datetime, datetime }))
    return notifications.length > 0 ? notifications : [{ weekday, identifier: null }]
  })
}

export const planAnew = (reminder: ClockInReminder, daysOff: DateTime[]): ClockInReminder => ({
  ...reminder,
  notifications: createNotifications(reminder, getReminderWeekdays(reminder), daysOff),
})

export const addWeekday = (
  weekday: Weekday,
  reminder: ClockInReminder,
  daysOff: DateTime[],
): ClockInReminder => ({
  ...reminder,
  notifications: [...reminder.notifications, ...createNotifications(reminder, [weekday], daysOff)],
})

export const removeWeekday = (weekday: Weekday, reminder: ClockInReminder): ClockInReminder => ({
  ...reminder,
  notifications: reminder.notifications.filter(notification => notification.weekday !== weekday),
})
