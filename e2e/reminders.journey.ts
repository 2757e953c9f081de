/*
 * Checks that the notifications planned on the phone match the reminders on the settings screen.
 * The expected moments are worked out here from the texts on that screen and the person's
 * calendar, and compared with what the device holds after each change. The walks change days and
 * times, cross the end of summer time, lose the connection and take the permission away. The
 * page's clock and the platform's are moved together by passUntil.
 */
import { DateTime } from 'luxon'
import type { Page } from 'playwright-core'
import { signIn } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { readDevice, setDevice } from './harness/device'
import { openSettings } from './harness/signOut'

const DAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']
/**
 * The screen sums up some sets of days in one word; these are the days behind it, spelled as
 * luxon's 'ccc' gives them.
 */
const NAMED: Record<string, string[]> = {
  Weekdays: DAYS.slice(0, 5),
  Weekends: DAYS.slice(5),
  Everyday: DAYS,
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const reminderSwitch = (page: Page) => page.getByRole('switch', { name: 'Clock in reminders' })

async function openReminders(page: Page) {
  await openSettings(page)
  await button(page, 'Notifications').click()
  await reminderSwitch(page).waitFor()
}

/** What the screen promises: each "09:00, Mon, Tue" on it, on every such day of eight weeks but the days off. */
async function readPromises({ page, platform }: Journey, person: string) {
  // The page has its own clock, so "now" is asked from there and not from the machine that runs
  // the walk.
  const now = DateTime.fromMillis(await page.evaluate(() => Date.now()))
  const end = now.plus({ weeks: 8 })
  const client = await signIn(platform.url, person)
  const { body } = await client.get(`/calendar_events?from=${now.toISODate()}&to=${end.toISODate()}`)
  const daysOff = body.map(({ date }: { date: string }) => date)

  // Times and repeats are two lists in the order of the screen, so the same index means the same
  // reminder.
  const times = await button(page, /^Time/).allTextContents()
  const repeats = await button(page, /^Repeat/).allTextContents()
  const moments = new Set<number>()
  for (const [index, text] of times.entries()) {
    // The label is part of the text: 'Time09:00' becomes 9 and 0.
    const [hour, minute] = text.replace('Time', '').split(':').map(Number)
    // Drops the label and whatever isn't printable ASCII; with such a character left on it,
    // 'Weekdays' wouldn't be found in NAMED.
    const repeat = repeats[index]?.replace(/^Repeat|[^\x20-\x7e]/g, '') ?? ''
    for (let day = now; day <= end; day = day.plus({ days: 1 })) {
      // Sets the time on the wall clock of that day, so 09:00 stays 09:00 after the clocks change,
      // where adding 24 hours at a time would drift by one.
      const moment = day.set({ hour, minute, second: 0, millisecond: 0 })
      const isOn = (NAMED[repeat] ?? repeat.split(', ')).includes(day.toFormat('ccc'))
      // Today counts if its time is still to come. Two reminders at the same moment give one
      // entry, as the moments are a set.
      if (isOn && moment > now && !daysOff.includes(day.toISODate())) moments.add(moment.toMillis())
    }
  }
  // Sorts as text, which is the order of time as well, since these millisecond numbers have
  // equally many digits. The planned ones are sorted the same way.
  return [...moments].sort()
}

async function readScheduled(page: Page) {
  const now = await page.evaluate(() => Date.now())
  const { notifications } = await readDevice(page)
  // Leaves out what is already past, as the device still lists notifications that have been shown.
  return notifications.flatMap(({ date }) => (date > now ? [date] : [])).sort()
}

/** The phone keeps what the screen promises, no more and no less. */
async function expectKeptPromises(walk: Journey) {
  const promises = await readPromises(walk, 'phone')
  let scheduled = await readScheduled(walk.page)
  // The promises are read once and the device up to 51 times, about five seconds in all. The
  // comparison after the loop then shows any difference.
  for (let tries = 0; tries < 50 && scheduled.join() !== promises.join(); tries += 1) {
    await walk.page.waitForTimeout(100) // a time shows before it is saved
    scheduled = await readScheduled(walk.page)
  }
  expect(scheduled).toEqual(promises)
}

async function passUntil({ page, platform }: Journey, moment: string) {
  const now = await page.evaluate(() => Date.now())
  await platform.setClock(new Date(moment))
  // Takes a span and not a moment, hence the difference to the page's time read at the start.
  await page.clock.fastForward(new Date(moment).getTime() - now)
}

const allowed = { camera: 'undetermined', location: 'undetermined', notifications: 'granted' } as const

journey(
  'the phone reminds of clocking in exactly as the settings say',
  async walk => {
    const { page, platform } = walk
    await walk.signIn('phone')
    await openReminders(page)
    await reminderSwitch(page).click()
    await button(page, /^Repeat.*Weekdays/).click()
    // Each press takes a day out of Monday to Friday, which leaves 'Mon, Tue'.
    for (const day of ['Wednesday', 'Thursday', 'Friday']) await button(page, day).click()
    await button(page, 'Back').click()
    await button(page, /^Repeat.*Mon, Tue/).waitFor()
    await expectKeptPromises(walk)

    await button(page, /^Time/).click()
    await page.getByRole('dialog').getByLabel('Time').fill('09:00')
    await button(page, 'Choose').click()
    await button(page, /^Time.*09:00/).waitFor()
    await expectKeptPromises(walk)

    // The new reminder starts with 'Weekdays', so Mondays and Tuesdays now have two.
    await button(page, 'Add clock in reminder').click()
    await button(page, /^Repeat.*Weekdays/).waitFor()
    await expectKeptPromises(walk)

    await passUntil(walk, '2026-10-26T08:59+01:00') // winter time began the day before
    await page.reload()
    await openReminders(page)
    await button(page, /^Time.*09:00/).waitFor()
    await expectKeptPromises(walk)

    // One minute past the reminder of that Monday. It is looked up by its exact moment, in winter
    // time, and tapping it must leave the coming ones as they were.
    await passUntil(walk, '2026-10-26T09:01+01:00')
    const { notifications } = await readDevice(page)
    const shown = notifications.find(({ date }) => date === new Date('2026-10-26T09:00+01:00').getTime())
    expect(shown?.title).toBe('Clock in')
    await page.evaluate(tapped => tapped && window.__device?.tapNotification(tapped), shown)
    await expectKeptPromises(walk)

    await button(page, /^Repeat.*Weekdays/).click()
    await button(page, 'Delete reminder').click()
    await button(page, /^Repeat.*Weekdays/).waitFor({ state: 'detached' })
    await button(page, /^Repeat.*Mon, Tue/).waitFor()
    await expectKeptPromises(walk)

    const before = await readScheduled(page)
    platform.expectLostLine()
    // From here on requests are dropped, so after the reload the settings can't be fetched. What
    // the phone had planned has to survive that.
    await platform.next({ path: '/*', drop: true, times: 10_000 })
    await page.reload()
    await page.getByRole('heading', { name: 'There is no connection' }).waitFor()
    expect(await readScheduled(page)).toEqual(before)
    await platform.clearNext()
    await openReminders(page)
    await button(page, /^Repeat.*Mon, Tue/).waitFor()
    await expectKeptPromises(walk)

    // Switched off, the screen shows no times, so the promises are empty and nothing may be left
    // planned.
    await reminderSwitch(page).click()
    await button(page, 'Add clock in reminder').waitFor({ state: 'detached' })
    await expectKeptPromises(walk)
  },
  { now: new Date('2026-10-14T08:00+02:00'), device: { permissions: allowed } },
)

journey(
  'who has refused notifications is told where to allow them, and keeps the reminders',
  async walk => {
    const { page } = walk
    await walk.signIn('phone')
    await openReminders(page)
    await reminderSwitch(page).click()
    await button(page, /^Repeat/).waitFor()

    // The permission changes while the app is in the background, as it would in the phone's own
    // settings. Coming back to the front is what makes the screen follow.
    await setDevice(page, { isForeground: false, permissions: { ...allowed, notifications: 'blocked' } })
    await setDevice(page, { isForeground: true })
    await button(page, /^Repeat/).waitFor({ state: 'detached' })
    // With no reminder on the screen, none may be planned either.
    await expectKeptPromises(walk)
    await reminderSwitch(page).click()
    await page.getByText('We need permission to send you notifications.').waitFor()
    await button(page, 'Allow').click()

    await setDevice(page, { isForeground: false, permissions: allowed })
    await setDevice(page, { isForeground: true })
    // The reminder is back without being set up anew, so refusing notifications hasn't deleted it.
    await button(page, /^Repeat/).waitFor()
    await expectKeptPromises(walk)
  },
  { device: { permissions: allowed } },
)
