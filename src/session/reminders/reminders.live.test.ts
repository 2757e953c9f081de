/*
 * Runs the clock-in reminders from the store down to the device. Sign-in and calendar come from a
 * sandbox server over HTTP, the phone is a simulated device, and the tests read its notifications
 * back. A test sets the calendar's answer first, then changes reminders through the store, then
 * compares what is still to come by the faked clock. All tests share one store, sandbox and
 * device, so beforeEach puts clock, storage, calendar, user, notifications and permission back.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { Settings } from 'luxon'

import { setStorageOwner } from '@/core/storage'
import { getCurrentAccessId, getCurrentEmployeeId, getCurrentLocationId } from '@/data/context'
import { signInAs } from '@/data/stores/testing/signIn'
import { changeDevice, getDevice } from '@/platform/device/browserDevice'
import { notifications } from '@/platform/notifications'
import { createSandbox, type Sandbox } from '~/sandbox'
import { control } from '~/sandbox/testClient'

import {
  clockInRemindersStore,
  dismissPastClockInReminders,
  enableAllNotificationsFromStoredReminders,
  getReminderWeekdays,
  renewNotificationsFromStoredReminders,
} from '.'

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }))
jest.mock('@/platform/cookies', () => jest.requireActual('@/platform/cookies/index.web'))
// Jest lifts these mocks above the imports, so the localStorage stub stands before the web version
// is loaded. It reads as empty and keeps nothing.
jest.mock('@/platform/notifications', () => {
  Object.assign(globalThis, { localStorage: { getItem: () => null, setItem: () => {} } })
  return jest.requireActual('@/platform/notifications/index.web')
})

/**
 * Ten minutes before nine, the time a new reminder gets, so the one of this very day is still to
 * come and counts.
 */
const WEDNESDAY = new Date('2026-10-14T08:50+02:00')
/** From that day on: every day from Monday to Friday for eight weeks, the last Wednesday included. */
const EVERY_WORKING_DAY = 41

const store = clockInRemindersStore()
let sandbox: Sandbox

beforeAll(async () => {
  // The faked clock moves on with real time, because requests to the sandbox take real time and a
  // standing clock would hold up whatever waits on a timer.
  jest.useFakeTimers({ now: WEDNESDAY, advanceTimers: true })
  sandbox = await createSandbox({ port: 0 })
  setStorageOwner(getCurrentAccessId)
})
afterAll(() => sandbox.close())

beforeEach(async () => {
  jest.setSystemTime(WEDNESDAY)
  await AsyncStorage.clear()
  await answerCalendar({ body: [] })
  await signInAs(sandbox.url, 'phone')
  changeDevice({ notifications: [] })
  permit('granted')
})

async function answerCalendar(answer: { body: object[] } | { status: number }) {
  // An answer is queued for 99 requests, so what is left of the previous one has to go before the
  // new one is queued.
  await control(sandbox.url, 'DELETE', '/next')
  await control(sandbox.url, 'POST', '/next', { path: '/calendar_events', times: 99, ...answer })
}

const permit = (notifications: 'granted' | 'blocked') =>
  changeDevice({ permissions: { ...getDevice().permissions, notifications } })

/** What the phone will show, by its own clock: "Mon Oct 19 09:00". */
const scheduled = () =>
  getDevice()
    .notifications.filter(({ date }) => date > Date.now())
    .sort((one, other) => one.date - other.date)
    .map(({ date }) => new Date(date).toString().replace(/ \d{4} (\d\d:\d\d).*/, ' $1'))

const theReminder = () => {
  const [reminder] = store.reminders
  if (!reminder) throw new Error('There is no reminder')
  return reminder
}

test('comes on working days but not on days off, at the same time after the clocks have changed', async () => {
  // The metadata decides whom a day concerns. The leave of employee 1 and the holiday of location
  // 1 are somebody else's, so the 20th and 22nd stay. The holiday without a location holds for
  // everybody, so the 23rd goes.
  const off = (day: string, type: string, metadata: object) => ({
    id: day,
    date: `2026-10-${day}`,
    type,
    metadata,
  })
  await answerCalendar({
    body: [
      off('19', 'leave', { employee_id: getCurrentEmployeeId() }),
      off('20', 'leave', { employee_id: 1 }),
      off('21', 'companyHoliday', { location_id: getCurrentLocationId() }),
      off('22', 'companyHoliday', { location_id: 1 }),
      off('23', 'companyHoliday', {}),
    ],
  })
  await store.createReminder()

  const days = scheduled()
  expect(days.slice(0, 6)).toEqual([
    'Wed Oct 14 09:00',
    'Thu Oct 15 09:00',
    'Fri Oct 16 09:00',
    'Tue Oct 20 09:00',
    'Thu Oct 22 09:00',
    'Mon Oct 26 09:00', // the clocks changed the day before
  ])
  // 41 days less the 19th, 21st and 23rd leave 38.
  expect(days).toHaveLength(EVERY_WORKING_DAY - 3)

  // A Monday, half an hour after that day's reminder, so the next one is Tuesday's.
  jest.setSystemTime(new Date('2026-11-02T09:30+01:00'))
  await store.enableAllNotifications()
  expect(scheduled()[0]).toBe('Tue Nov 03 09:00')
})

test('whoever comes back to the open app on another day, or elsewhere, has them planned for that', async () => {
  const employee_id = getCurrentEmployeeId()
  const answerLeaves = (...dates: string[]) =>
    answerCalendar({
      body: dates.map(date => ({ id: date, date, type: 'leave', metadata: { employee_id } })),
    })
  await answerLeaves('2026-10-20')
  await store.createReminder()
  await enableAllNotificationsFromStoredReminders()

  jest.setSystemTime(new Date('2026-10-15T08:50+02:00'))
  // A renewal that meets a failing calendar does not throw, nor may it count as done: the next
  // one, on the same day, has to pick up the new leave on the 16th.
  await answerCalendar({ status: 500 })
  await renewNotificationsFromStoredReminders()
  await answerLeaves('2026-10-16', '2026-10-20')
  await renewNotificationsFromStoredReminders()
  expect(scheduled().slice(0, 3)).toEqual(['Thu Oct 15 09:00', 'Mon Oct 19 09:00', 'Wed Oct 21 09:00'])

  // Only luxon moves to New York, the device's Date stays. Nine o'clock there is 13:00 UTC, which
  // scheduled() prints as 15:00. The zone is put back before the expectation, since a failing one
  // would leave it to later tests.
  Settings.defaultZone = 'America/New_York'
  await renewNotificationsFromStoredReminders()
  Settings.defaultZone = 'system'
  expect(scheduled()[0]).toBe('Thu Oct 15 15:00') // nine o'clock there
})

test('a reminder that lost its last weekday is off, and switching it on makes one that comes', async () => {
  await store.createReminder()
  for (const weekday of getReminderWeekdays(theReminder())) {
    await store.toggleReminderWeekday(theReminder(), weekday)
  }
  expect([store.toggleEnabled, scheduled()]).toEqual([false, []])
  await store.createReminder()
  expect([store.toggleEnabled, store.reminders.length, scheduled().length]).toEqual([
    true,
    1,
    EVERY_WORKING_DAY,
  ])
})

test('switched off by mistake, they come back as they were, and once deleted no more', async () => {
  await store.switchOn()
  await store.updateReminderTime(theReminder(), '07:15')
  await store.toggleReminderWeekday(theReminder(), '1')
  const [before, planned] = [store.reminders, scheduled()]
  await store.disableAllNotifications()
  expect([store.toggleEnabled, scheduled()]).toEqual([false, []])
  await store.switchOn()
  expect([store.reminders, scheduled()]).toEqual([before, planned])

  await store.deleteReminder(theReminder())
  await store.switchOn()
  // Nine o'clock shows that this is a new reminder: the deleted one was set to 07:15, which had
  // already passed that Wednesday.
  expect([store.reminders.length, scheduled()[0]]).toEqual([1, 'Wed Oct 14 09:00'])
})

test('two reminders at one time: the one that stays is still heard, also when it gets the same time again', async () => {
  await store.createReminder()
  await store.createReminder()
  // Both reminders yield the same moments, and a moment is the identifier, so the device holds 41
  // notifications and not 82.
  expect(scheduled()).toHaveLength(EVERY_WORKING_DAY)
  await store.deleteReminder(theReminder())
  expect(scheduled()).toHaveLength(EVERY_WORKING_DAY)
  await store.updateReminderTime(theReminder(), '09:00')
  expect(scheduled()).toHaveLength(EVERY_WORKING_DAY)
  await store.deleteReminder(theReminder())
  expect(scheduled()).toEqual([])
})

test('changes made at once all count', async () => {
  await store.createReminder()
  // All five changes get this same object, outdated after the first of them. Each has to build on
  // what the ones before it left, or the last would undo the others.
  const reminder = theReminder()
  await Promise.all([
    store.toggleReminderWeekday(reminder, '3'),
    store.updateReminderTime(reminder, '07:15'),
    store.toggleReminderWeekday(reminder, '4'),
    store.toggleReminderWeekday(reminder, '6'),
    store.toggleReminderWeekday(reminder, '5'),
  ])
  expect(getReminderWeekdays(theReminder())).toEqual(['1', '2', '6'])
  expect(scheduled().slice(0, 3)).toEqual(['Sat Oct 17 07:15', 'Mon Oct 19 07:15', 'Tue Oct 20 07:15'])
  // Eight Saturdays, Mondays and Tuesdays lie between 14 October and 9 December; a Wednesday would
  // come a ninth time.
  expect(scheduled()).toHaveLength(3 * 8)
})

test('while the calendar can’t be read, everybody keeps what they had, and hears nobody else’s', async () => {
  await store.createReminder()
  const before = scheduled()
  await answerCalendar({ status: 500 })
  await expect(store.updateReminderTime(theReminder(), '10:00')).rejects.toThrow()
  await enableAllNotificationsFromStoredReminders()
  expect(scheduled()).toEqual(before)

  // The calendar still answers 500. The first person's plan must go all the same, and later come
  // back from what was stored.
  await signInAs(sandbox.url, 'employee')
  await enableAllNotificationsFromStoredReminders()
  expect([store.reminders.length, scheduled()]).toEqual([0, []])

  await signInAs(sandbox.url, 'phone')
  await enableAllNotificationsFromStoredReminders()
  expect(scheduled()).toEqual(before)
})

test('a withdrawn permission silences the reminders and keeps them', async () => {
  await store.createReminder()
  const before = scheduled()
  permit('blocked')
  await enableAllNotificationsFromStoredReminders()
  expect([store.toggleEnabled, scheduled()]).toEqual([false, []])
  permit('granted')
  await enableAllNotificationsFromStoredReminders()
  expect([store.toggleEnabled, scheduled()]).toEqual([true, before])
})

test('a long leave does not make a reminder forget its days', async () => {
  // 57 days, from 14 October to 9 December, cover the whole time planned ahead, so no working day
  // is left.
  const leave = Array.from({ length: 57 }, (_, days) => ({
    id: String(days),
    date: new Date(WEDNESDAY.getTime() + days * 86_400_000).toISOString().slice(0, 10),
    type: 'leave',
    metadata: { employee_id: getCurrentEmployeeId() },
  }))
  await answerCalendar({ body: leave })
  await store.createReminder()
  expect([store.toggleEnabled, scheduled()]).toEqual([true, []])

  jest.setSystemTime(new Date('2026-10-15T08:50+02:00'))
  // The first 30 days end on 12 November, so Friday the 13th is the first to come. The weekdays
  // cannot have been read off the notifications, since there were none.
  await answerCalendar({ body: leave.slice(0, 30) })
  await store.enableAllNotifications()
  expect(getReminderWeekdays(theReminder())).toEqual(['1', '2', '3', '4', '5'])
  expect(scheduled()[0]).toBe('Fri Nov 13 09:00')
})

test('who sets the first reminder is led once to where the system lets it come on time', async () => {
  const open = jest.spyOn(notifications, 'openTimeSettings')
  // While reminders come on time, the one visit is not used up: allowToComeOnTime returns before
  // it notes it.
  await store.createReminder()
  expect(open).not.toHaveBeenCalled()

  const areOnTime = jest.spyOn(notifications, 'areOnTime').mockReturnValue(false)
  await store.createReminder()
  await store.createReminder()
  expect(open).toHaveBeenCalledTimes(1)
  areOnTime.mockRestore()
})

test('clocking in takes the reminders that were shown out of the tray, and nothing else', async () => {
  await store.createReminder()
  // Already shown, as its date is 08:50, but without the type by which reminders are recognised,
  // so it has to stay.
  const news = { identifier: 'news', date: WEDNESDAY.getTime(), data: {} }
  changeDevice({ notifications: [...getDevice().notifications, news] })
  jest.setSystemTime(new Date('2026-10-14T09:05+02:00'))
  await store.enableAllNotifications() // as every start does; the one of today is not among those to come
  await dismissPastClockInReminders()
  const shown = getDevice().notifications.filter(({ date }) => date <= Date.now())
  expect(shown).toEqual([news])
  expect(scheduled()).toHaveLength(EVERY_WORKING_DAY - 1)
})
