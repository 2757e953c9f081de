/*
 * Walks through two catalogue stories as a person with a phone would, by touch, keys and clicks.
 * The first journey is one chain, in which each step starts from the screen the last one left, so
 * the waits between them keep the order. The second sends an incomplete form and checks where the
 * page scrolls.
 */
import { journey } from './harness'
import { drag, dragUntil } from './harness/touch'

const STORY = '/?frame=off&story=' + encodeURIComponent('Screen with everything/WithDays')
const WITH_KEYBOARD = { width: 412, height: 540 }

journey(
  'a screen is swiped from week to week, pulled to refresh, searched and left',
  async ({ page, open }) => {
    // Init scripts run only when a page loads, so this has to come before the story is opened.
    await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
    await open(STORY)
    const day = (name: string) => page.getByRole('button', { name, exact: true })
    await day('March 18, 2026').waitFor({ timeout: 60_000 }) // every story is loaded first

    // A swipe to the left leads a week on, from the 18th to the 25th, and one to the right leads
    // back.
    await dragUntil(page, [300, 100], [100, 100], () => day('March 25, 2026').waitFor({ timeout: 5000 }))
    // A browser would go back a page, were the swipe not claimed.
    await dragUntil(page, [100, 100], [330, 100], () => day('March 18, 2026').waitFor({ timeout: 5000 }))

    const spinner = page.getByRole('progressbar')
    await drag(page, [200, 300], [200, 560], () => spinner.waitFor())
    await spinner.waitFor({ state: 'detached' })

    await page.getByRole('button', { name: 'Search' }).click()
    await page.getByRole('textbox', { name: 'Search' }).fill('girona')
    // Until this entry has gone, the list isn't filtered yet, and the click below could meet rows
    // that still move.
    await page.getByText('Hotel, two nights').first().waitFor({ state: 'detached' })
    await page.getByText('Train to Girona').first().click()

    await page.getByText('Handed in yesterday').waitFor()
    const comment = page.getByRole('textbox', { name: 'Leave a comment' })
    await comment.click()
    await page.setViewportSize(WITH_KEYBOARD)
    const button = page.getByRole('button', { name: 'Add expense' }).last()
    // Polls until the comment field ends above the button, since the layout follows the smaller
    // viewport only after a moment.
    await page.waitForFunction(
      ([written, next]) =>
        written && next && written.getBoundingClientRect().bottom < next.getBoundingClientRect().top,
      [await comment.elementHandle(), await button.elementHandle()],
    )

    await page.keyboard.press('Escape') // the device's back button: the keyboard goes first, then the screen
    await page.keyboard.press('Escape')
    await page.getByText('Handed in yesterday').waitFor({ state: 'detached' })
    await page.getByRole('button', { name: 'Cancel' }).click()
    // The entry that the search had hidden is back, so the filter went with it.
    await page.getByText('Hotel, two nights').first().waitFor()
  },
  { now: new Date('2026-03-18T10:00:00+01:00') },
)

journey('a form that is sent with a gap leads back to it', async ({ page, open }) => {
  await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
  await page.setViewportSize(WITH_KEYBOARD)
  await open('/?frame=off&story=' + encodeURIComponent('Fields of a form/In a screen'))
  const field = page.getByText('Grund', { exact: true })
  await field.waitFor({ timeout: 60_000 })
  const label = await field.elementHandle()

  // The wheel scrolls what lies under the pointer.
  await page.mouse.move(200, 300)
  await page.mouse.wheel(0, 2000)
  // The label must have left the top first, or its return would prove nothing.
  await page.waitForFunction(element => element && element.getBoundingClientRect().top < 0, label)
  await page.getByRole('button', { name: 'Beantragen' }).click()
  await page.getByText('Bitte wählen Sie einen Grund aus').waitFor()
  await page.waitForFunction(element => element && element.getBoundingClientRect().top > 68, label) // below the header
})
