/*
 * Maps short keys to the names under which calendar events are logged; the key type lets callers
 * pass only what is listed here.
 */
import { log } from '@/core/analytics'

const eventNames = {
  clickOnCalendarExpand: 'Click on calendar expand',
  clickOnCalendarSection: 'Click on calendar section',
  clickOnMonthSelector: 'Click on month selector',
  viewCalendarDay: 'View calendar day',
  goToCalendar: 'Go to calendar',
} as const

/** Records what happens in the calendar, its strip included. */
export const logEvent = (key: keyof typeof eventNames, properties?: Record<string, unknown>) => {
  log(eventNames[key], properties)
}
