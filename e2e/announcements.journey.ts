/*
 * Walks a browser through the sheets that tell of news when the app starts, and pins down which
 * one comes at which start. A journey signs somebody in, expects one sheet, answers it, and opens
 * the app again to see what follows. What was answered at one start decides what the next one
 * shows, so the steps can't change places.
 */
import type { Page } from 'playwright-core'
import { journey } from './harness'
import { leaveSheets } from './harness/sheets'
import { signOut } from './harness/signOut'

const sheet = (page: Page) => page.getByRole('dialog')
const title = (page: Page) => sheet(page).getByRole('heading')
const press = (page: Page, name: string) => sheet(page).getByRole('button', { name, exact: true }).click()
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
/** One may still go while the next one comes. */
const isGone = (page: Page) => sheet(page).first().waitFor({ state: 'detached' })

/**
 * Waits for a heading first, because `allInnerTexts` doesn't wait and would give an empty list
 * while the sheet is still on its way. The whole list is compared, so a second sheet beside the
 * expected one fails as well.
 */
const expectToldOf = async (page: Page, news: string) => {
  await title(page).waitFor()
  expect(await title(page).allInnerTexts()).toEqual([news])
}

journey(
  'a new person is told of one thing at each start, and is led there',
  async walk => {
    const { page, open } = walk
    await walk.signIn('manager')
    await expectToldOf(page, 'Touch ID is now available')
    await press(page, 'Skip for now')
    await isGone(page)

    await open()
    await expectToldOf(page, 'Introducing shift swaps')
    await press(page, 'Go to shifts')
    await press(page, 'Ok') // where to turn the phone, whoever is there for the first time is told
    await isGone(page)
    await page.getByRole('tab', { name: 'Shifts', selected: true }).waitFor()

    await open()
    await expectToldOf(page, 'New performance section')
  },
  { hasAnnouncements: true },
)

journey(
  'who has dealt with all the news hears of them no more, and never of what the company lacks',
  async walk => {
    const { page, open, platform } = walk
    // Set before the sign-in, so that the first start already knows them. With swaps and reviews
    // off, the calendar follows Touch ID at the second start, where the journey above gets
    // "Introducing shift swaps".
    await platform.setFeatures({
      flags: { shift_management_swapping_shifts: false },
      modules: { review_process: false },
    })
    await walk.signIn('manager')
    await expectToldOf(page, 'Touch ID is now available')
    await leaveSheets(page)

    await open('/inbox') // whose screen lies over the tabs
    await expectToldOf(page, 'New calendar section')
    await press(page, 'Go to calendar')
    await isGone(page)
    await heading(page, 'Calendar').waitFor()

    await open()
    await expectToldOf(page, "Discover what's new")
    await press(page, 'Take a look')
    await heading(page, 'News').waitFor()
    await page.getByRole('button', { name: 'Back' }).click()
    await page.getByRole('button', { name: 'Language' }).waitFor() // the menu that lists them, too

    await open()
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
    // `count` answers at once and would find no sheet before a late one had come. The pause gives
    // it 1.5 seconds to show itself.
    await page.waitForTimeout(1500)
    expect(await sheet(page).count()).toBe(0)
  },
  { hasAnnouncements: true },
)

journey(
  'news that only made way for a notification comes again, and counts as dealt with once it was closed',
  async walk => {
    const { page, open } = walk
    await walk.signIn('manager')
    await press(page, 'Skip for now') // a finger is offered once, come what may
    await isGone(page)
    await open()
    await expectToldOf(page, 'Introducing shift swaps')
    // The sheet is not answered here: the tap alone has to take it away. Without `__device` the
    // call would do nothing, and the wait below would fail.
    await page.evaluate(() =>
      window.__device?.tapNotification({ identifier: 'paid', data: { url: 'inbox' } }),
    )
    await isGone(page)
    // A trial click checks that the heading could be pressed, without pressing it: a sheet still
    // lying over the inbox would fail it.
    await heading(page, 'Inbox').click({ trial: true })

    await open()
    await expectToldOf(page, 'Introducing shift swaps')
    // This time the sheet is closed by hand, which counts as an answer: the next start moves on to
    // the performance section.
    await leaveSheets(page)
    await open()
    await expectToldOf(page, 'New performance section')
  },
  { hasAnnouncements: true },
)

journey(
  'the next person on the phone is told as well, and may sign in with a finger from then on',
  async walk => {
    const { page, platform } = walk
    await walk.signIn('manager')
    await press(page, 'Skip for now')
    await isGone(page)
    platform.expectRefusal('/graphql') // the settings may still ask for something while the sign-out runs
    await signOut(page)
    await walk.signIn('employee')
    // The manager skipped this offer on the same phone, and the employee still gets it: the answer
    // belongs to the person, not to the device.
    await press(page, 'Enable Touch ID')
    await title(page).getByText('Touch ID in now set up').waitFor()
    await press(page, 'Continue')
    await isGone(page)
  },
  { hasAnnouncements: true },
)
