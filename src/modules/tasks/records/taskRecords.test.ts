/*
 * Checks the count of days until a task is due, with the text and colour chosen from it, and the
 * order of a list with completed tasks.
 */
import { Settings } from 'luxon'

import { BaseTask } from './taskRecords'
import { sortCompletedLast } from './useTaskList'

const node = { id: 1, name: 'Count the change', completedAt: null, dueOn: null }

beforeEach(() => {
  // Days begin at midnight in luxon's default zone, so it is fixed here to make results
  // independent of the machine.
  Settings.defaultZone = 'Europe/Madrid'
})
afterEach(() => {
  Settings.defaultZone = 'system'
  jest.useRealTimers()
})

test.each([
  // Late in the evening, and over the night in which the clocks change.
  ['2026-03-28T23:59', '2026-03-28', 0, 'today', 'champagne200'],
  ['2026-03-29T00:01', '2026-03-28', -1, 'yesterday', 'radical200'],
  ['2026-03-28T23:59', '2026-03-29', 1, 'tomorrow', 'viridian200'],
  ['2026-03-28T09:00', '2026-04-02', 5, 'days_left', 'viridian200'],
  ['2026-03-30T09:00', '2026-03-27', -3, 'days_overdue', 'radical200'],
])('at %s what is due on %s has %d days left', (now, dueOn, daysLeft, daysLeftString, daysLeftColor) => {
  // Madrid moves from +01:00 to +02:00 at 02:00 on 29 March 2026. ISO texts sort by time, so
  // comparing them as strings picks the right offset.
  jest.useFakeTimers({ now: new Date(`${now}:00${now < '2026-03-29T02' ? '+01:00' : '+02:00'}`) })
  const expected = { daysLeft, daysLeftString, daysLeftColor, daysAbsolute: Math.abs(daysLeft) }
  expect(new BaseTask({ ...node, dueOn })).toMatchObject(expected)
  expect(new BaseTask({ ...node, dueOn, completedAt: '2026-03-01T10:00:00Z' })).toMatchObject({
    daysLeft: undefined,
    daysLeftString: undefined,
    daysLeftColor: 'grey200',
    daysAbsolute: 0,
  })
})

test('open tasks keep their order, and what is done follows, the latest first', () => {
  const tasks = [
    { name: 'A' },
    { name: 'B', completedAt: '2026-03-01T12:00:00+02:00' },
    { name: 'C' },
    { name: 'D', completedAt: '2026-03-01T11:00:00Z' },
  ]
  // B's 12:00+02:00 is 10:00 UTC, earlier than D's 11:00 UTC, so comparing the texts would put B
  // first.
  expect(sortCompletedLast(tasks).map(({ name }) => name)).toEqual(['A', 'C', 'D', 'B'])
})
