/*
 * Checks which days the calendar draws and what it tells its caller, with the clock and the first
 * day of the week held fixed. The month and the selected day come from the caller, so a test
 * changes them by rendering again, while the choice between week and month is the calendar's own
 * state.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { getCalendars } from 'expo-localization'
import { DateTime } from 'luxon'

import { colors } from '@/orlim/foundations/classicTheme'

import { Calendar } from './Calendar'
import { getWeeksOfMonth } from './weekDates'

jest.mock('expo-localization', () => ({
  ...jest.requireActual('expo-localization'),
  getCalendars: jest.fn(() => [{ firstWeekday: 2 }]), // Monday
}))
jest.useFakeTimers({ now: new Date('2026-03-18T10:00:00Z') })

const march = DateTime.local(2026, 3, 18, 15)
/**
 * Counts names that end like "March 18, 2026". The arrows, such as "April 2026", lack the day and
 * the comma and are left out.
 */
const daysShown = () => screen.getAllByRole('button', { name: /\d, \d{4}$/ }).length
const calendar = (props: Partial<Parameters<typeof Calendar>[0]>) => (
  <Calendar
    initialWeeklyView
    month={march}
    selectedDay={march}
    onChangeMonth={jest.fn()}
    onChangeSelectedDay={jest.fn()}
    {...props}
  />
)

test('the strip shows a week until the month changes; the same month of another year leaves it so', async () => {
  const { rerender } = await render(calendar({}))
  expect(daysShown()).toBe(7)
  await rerender(calendar({ month: march.minus({ years: 1 }) }))
  expect(daysShown()).toBe(7)
  // April 2026 takes five rows, from 30 March to 3 May, which makes 35. The seven days of the week
  // behind the month aren't counted.
  await rerender(calendar({ month: march.plus({ months: 1 }) }))
  expect(daysShown()).toBe(35)
})

test('a pressed day is told as its midnight, greyed out or not, and the arrows tell the next months', async () => {
  const [onChangeSelectedDay, onChangeMonth] = [jest.fn(), jest.fn()]
  // The 18th is selected and so white; the 19th isn't in this list and is greyed out, yet can
  // still be pressed.
  const daysWithContent = [march]
  await render(calendar({ onChangeSelectedDay, onChangeMonth, daysWithContent }))
  expect(screen.getByText('18')).toHaveStyle({ color: colors.white })
  expect(screen.getByText('19')).toHaveStyle({ color: colors.grey600 })

  await fireEvent.press(screen.getByText('19'))
  expect(onChangeSelectedDay.mock.calls[0][0].toISO()).toBe(DateTime.local(2026, 3, 19).toISO())
  await fireEvent.press(screen.getByRole('button', { name: 'April 2026' }))
  expect(onChangeMonth.mock.calls[0][0].month).toBe(4)
})

// 1 April lies in March's last row, which begins on the 30th. 8 April is in none of its rows, so
// the week of 1 March is shown instead.
test.each([
  ['a day of the next month at the end of this one', '2026-04-01', 'March 30, 2026'],
  ['a day of another month', '2026-04-08', 'March 1, 2026'],
])('with %s selected, the week is the one that holds it, or the first', async (_case, day, shown) => {
  await render(calendar({ selectedDay: DateTime.fromISO(day) }))
  expect(screen.getByRole('button', { name: shown })).toBeOnTheScreen()
})

test('days before the first allowed one are no buttons', async () => {
  const onChangeSelectedDay = jest.fn()
  // The limit is 15:00 on the 18th, but only dates are compared, so the 18th itself can be chosen.
  await render(calendar({ onChangeSelectedDay, minDate: march }))
  await fireEvent.press(screen.getByText('17'))
  expect(onChangeSelectedDay).not.toHaveBeenCalled()
  await fireEvent.press(screen.getByText('18'))
  expect(onChangeSelectedDay).toHaveBeenCalledTimes(1)
})

// Each row holds first weekday, year, month and number of weeks. Counted from Sunday, which is 1
// here, February 2026 fills exactly four; August begins on a Saturday and, counted from Monday,
// needs six.
test.each([
  [2, 2026, 2, 5], // Monday: the 1st is a Sunday and has a row of its own
  [1, 2026, 2, 4],
  [2, 2026, 8, 6],
  [7, 2026, 3, 5],
])('weeks that start on weekday %i: %i-%i has %i', (firstWeekday, year, month, count) => {
  jest.mocked(getCalendars).mockReturnValue([{ firstWeekday } as ReturnType<typeof getCalendars>[0]])
  const weeks = getWeeksOfMonth(DateTime.local(year, month, 15))
  expect(weeks).toHaveLength(count)
  // No week may consist of other months' days alone.
  expect(weeks.every(week => week.some(day => day.month === month))).toBe(true)
})
