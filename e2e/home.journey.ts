/*
 * Walks through the home screen in a browser while the platform behind it is held up, made to fail
 * or changed by a second client. The screen has to stand without its widgets, catch up when
 * somebody returns to it, and keep the place of whoever leaves it. The journeys share two helpers,
 * one that finds headings by their exact name and one that goes to the inbox and back. Where
 * answers are held or failed, `clearNext` has to come before the step that expects fresh ones.
 */
import type { Page } from 'playwright-core'
import { GetTaskListDocument, type GetTaskListQuery } from '@/data/graphql/generated/operations/GetTaskList'
import { ResolveTaskDocument } from '@/data/graphql/generated/operations/ResolveTask'
import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { setDevice } from './harness/device'
import { leaveSheets } from './harness/sheets'
import { openSettings, signOutButton } from './harness/signOut'

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

/**
 * The inbox's heading is waited for, so that Back is pressed there and home has really been left.
 */
async function leaveAndComeBack(page: Page) {
  await page.getByRole('button', { name: 'Inbox' }).first().click()
  await heading(page, 'Inbox').waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
}

journey(
  'the day is there before its widgets are, and whoever comes back sees what has happened elsewhere',
  async walk => {
    const { page, platform } = walk
    const { button } = clockWidget(walk)
    await platform.keepSilent('GET /attendance/shifts/open_shift')
    await walk.signIn('phone')
    await heading(page, 'Good morning, Alba!').waitFor()
    await heading(page, 'Today, May 20').waitFor()
    // `isVisible` looks once and doesn't wait. Both headings are there by now, so the screen is
    // drawn and only the widget lacks its answer.
    expect(await button('Clock in').isVisible()).toBe(false)
    await platform.clearNext()
    await button('Clock in').waitFor()

    // The same person without the app: the page isn't told of this clock-in and can learn of it
    // only by asking again.
    const terminal = await signIn(platform.url, 'phone')
    await terminal.post('/attendance/shifts/clock_in', { now: `${TODAY}T08:55:00+02:00` })
    await leaveAndComeBack(page)
    await button('Clock out').waitFor()
  },
  MORNING,
)

journey(
  'a widget that gets no answer leaves the rest of the screen alone, and a return mends it',
  async walk => {
    const { page, platform } = walk
    const { button } = clockWidget(walk)
    const terminal = await signIn(platform.url, 'phone')
    await terminal.post('/attendance/shifts/clock_in', { now: `${TODAY}T08:55:00+02:00` })
    // So many times that asking again fails as well, until `clearNext`.
    await platform.next({ path: '/attendance/shifts/open_shift', status: 500, times: 99 })
    await walk.signIn('phone')
    await heading(page, 'Good morning, Alba!').waitFor()
    await heading(page, 'Today, May 20').waitFor()
    await button('Clock in').waitFor() // as far as the widget knows

    await platform.clearNext()
    await leaveAndComeBack(page)
    // The shift was open before the sign-in, so this button can only come from an answer fetched
    // on the return.
    await button('Clock out').waitFor()
  },
  MORNING,
)

journey(
  'whoever comes back finds the cards brought up to date behind what they see',
  async walk => {
    const { page, platform } = walk
    await walk.signIn('newcomer')
    const card = page.getByRole('button', { name: /Tasks on due$/ })
    // The text begins with the number, and `parseInt` stops at the first character that is no
    // digit: "3 Tasks on due" gives 3.
    const before = Number.parseInt(await card.innerText(), 10)
    await page.getByRole('button', { name: 'Inbox' }).first().click()
    await heading(page, 'Inbox').waitFor()

    const colleague = await signIn(platform.url, 'newcomer') // at the office's computer
    const { data } = await colleague.graphql(GetTaskListDocument, { status: 'incompleted' })
    for (const { id } of (data as GetTaskListQuery).tasks?.tasksConnection.nodes ?? [])
      await colleague.graphql(ResolveTaskDocument, { id, done: true })
    // Holds back the count that the return asks for, so the card has nothing but its former number
    // to show.
    await platform.keepSilent('TasksDueToday')
    await page.getByRole('button', { name: 'Back' }).click()
    await heading(page, 'Today, May 20').waitFor()
    // Time for a spinner or an emptied card to turn up, if the return caused one.
    await page.waitForTimeout(1_000)
    // The short timeout makes a card that has vanished fail here, and not after a long wait.
    expect(Number.parseInt(await card.innerText({ timeout: 500 }), 10)).toBe(before)
    expect(await page.getByRole('progressbar').count()).toBe(0)
    await platform.clearNext()
    // No task is left open, so the card goes away altogether and doesn't stay with a 0.
    await card.waitFor({ state: 'detached' })
  },
  MORNING,
)

journey(
  'a day without anything in it says so',
  async walk => {
    await walk.signIn('pioneer')
    await walk.page.getByText('You’re caught up!').waitFor()
    expect(await clockWidget(walk).button('Clock in').count()).toBe(0)
  },
  MORNING,
)

journey('no key presses what lies behind another tab or under another screen', async walk => {
  const { page, platform } = walk
  await walk.signIn('phone')
  const clockIn = page.getByRole('button', { name: 'Clock in', exact: true })
  await clockIn.waitFor()
  // The node itself, and not a locator: a search by role passes over hidden elements and would no
  // longer find the button once another screen covers it.
  const button = await clockIn.elementHandle()
  // Tries to focus the button and tells whether that worked. An element that is hidden or inert
  // refuses the focus, and one that has been taken out of the page counts as refusing too.
  const takesKeys = () =>
    button.evaluate(element => {
      if (element instanceof HTMLElement) element.focus()
      return element.isConnected && document.activeElement === element
    })
  expect(await takesKeys()).toBe(true)

  await openSettings(page)
  await signOutButton(page).waitFor()
  expect(await takesKeys()).toBe(false)
  await page.getByRole('tab', { name: 'Home' }).click()
  await clockIn.waitFor()
  expect(await takesKeys()).toBe(true)

  await page.getByRole('button', { name: 'Inbox' }).first().click()
  await heading(page, 'Inbox').waitFor()
  expect(await takesKeys()).toBe(false)
  // Goes to whatever holds the focus after the attempt above. The platform's list of requests then
  // shows that no clock-in came of it.
  await page.keyboard.press('Enter')
  expect(await platform.requests('POST /attendance/shifts/clock_in')).toEqual([])
})

/** Each card of the newcomer's day, what it opens, and whether that lies in a sheet. */
const cards: [card: string | RegExp, place: string, inSheet?: 'sheet'][] = [
  [/^Complete your onboarding/, 'Onboarding'],
  [/Open days at the bakery 10:00/, 'Open days at the bakery'],
  [/^Early/, 'Shifts'],
  [/^Workshop/, 'Workshop', 'sheet'],
  [/Out of office$/, 'Out of office on May 20', 'sheet'],
  [/Tasks on due$/, 'Tasks'],
  [/Birthdays$/, 'Celebrations on May 20', 'sheet'],
  [/New joiners$/, 'Celebrations on May 20', 'sheet'],
  ['New flour from two mills', 'New flour from two mills'],
  ['See all posts', 'Social'],
]

// Goes through the table above in its order, on one page without a reload, so each round has to
// end on the home screen with nothing open for the next to begin.
journey(
  'each card of a full day opens what it counts, and the way back leads to where it was pressed',
  async walk => {
    const { page } = walk
    const sheet = page.getByRole('dialog')
    await walk.signIn('newcomer')
    await page.getByRole('button', { name: 'Recipe book' }).waitFor() // the last to come

    for (const [name, place, inSheet] of cards) {
      const card = page.getByRole('button', { name, exact: true }).first()
      await page.getByTestId('second-tap-shield').first().waitFor({ state: 'detached' }) // a press that waits scrolls
      await card.scrollIntoViewIfNeeded()
      // Measured after the scrolling and before the press, as the place to which the way back has
      // to lead. The text is kept for the number in it.
      const [box, text] = [await card.boundingBox(), await card.innerText()]
      await card.click()
      await (inSheet ? sheet : page).getByRole('heading', { name: place, exact: true }).waitFor()
      if (place.startsWith('Out of office')) {
        const people = Number.parseInt(text, 10)
        // `nth` counts from zero: with 3 people it waits for the fourth button, which is the third
        // person's. The count below then rules out one too many.
        await sheet.getByRole('button').nth(people).waitFor() // the first one closes the sheet
        expect(await sheet.getByRole('button').count()).toBe(people + 1)
      }
      if (place === 'Shifts') await page.getByRole('button', { name: 'Ok' }).click() // its hint for newcomers
      if (place === 'Workshop') await leaveSheets(page) // it lies over its training
      await page.keyboard.press('Escape')
      // Passes at once where the card opened a screen and no sheet.
      await sheet.waitFor({ state: 'detached' })
      await heading(page, 'Today, May 20').waitFor()
      // The same box means that the scroll position has survived, and that nothing above the card
      // has changed its height.
      expect(await card.boundingBox()).toEqual(box)
    }
  },
  MORNING,
)

journey(
  'whoever has flown with the app open reads when things happen by the clock of the place',
  async walk => {
    const { page } = walk
    const devTools = await page.context().newCDPSession(page)
    // Changes the zone of a page that is already running, whereas the context's own option is
    // fixed when the context is created. The journey therefore passes `timezoneId: undefined` and
    // sets Madrid here before the sign-in.
    const landIn = (timezoneId: string) => devTools.send('Emulation.setTimezoneOverride', { timezoneId })
    const tasting = (time: string) => page.getByRole('button', { name: `Sourdough tasting ${time}` }).first()
    await landIn('Europe/Madrid')
    await walk.signIn('phone')
    await tasting('6:00 PM').waitFor()

    // The zone changes while the app is in the background, so its return to the foreground is the
    // moment at which it can notice.
    await setDevice(page, { isForeground: false })
    await landIn('Asia/Tokyo')
    await setDevice(page, { isForeground: true })
    // 6:00 PM in Madrid, two hours ahead of UTC in May, is 16:00 UTC. Tokyo is nine hours ahead,
    // which makes it 1:00 AM on May 21.
    await tasting('1:00 AM').waitFor()
    await page.getByText('May 21, 2026 01:00').waitFor() // its post as well, which has been there all the time
  },
  { now: new Date(`${TODAY}T15:30:00Z`), timezoneId: undefined },
)
