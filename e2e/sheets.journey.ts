/*
 * Opens stories of the component catalogue and works their sheets, dialogs and fields by finger,
 * mouse and keyboard. Where a sheet stands is told from the height of a line of text inside it, in
 * pixels from the top of the window. The stories opened through `openStory` count on screen how
 * often a sheet has reported its closing, and most journeys read that count after a closing. A
 * sheet has to arrive before it is dragged, as the drags begin at fixed points.
 */
import type { Locator, Page } from 'playwright-core'

import { journey } from './harness'
import { drag } from './harness/touch'

// The sheets of these stories rest at 40 % and 90 % of the page, and their first line stands a little lower.
const LOW = 593
const HIGH = 135

async function openStory(page: Page, open: (path: string) => Promise<void>, story: string) {
  // An init script runs before the scripts of the page, so it must be registered before `open` for
  // the app to find the flag when it starts.
  await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
  await open(`/?frame=off&story=${encodeURIComponent(story)}`)
  await page.getByText('Closed 0 times').waitFor({ timeout: 60_000 }) // every story is loaded first
}

/** Waits until a sheet has brought this line to this height. */
async function comesTo(line: Locator, height: number, tolerance = 2) {
  // The line must be there before its handle can be taken. Its height is then polled inside the
  // page until it is near enough: 593 with a tolerance of 2 accepts 591 to 595.
  await line.waitFor()
  await line
    .page()
    .waitForFunction(
      ({ element, wanted, off }) => element && Math.abs(element.getBoundingClientRect().top - wanted) <= off,
      { element: await line.elementHandle(), wanted: height, off: tolerance },
    )
}

journey('a sheet follows the finger, and its caller hears once of each closing', async ({ page, open }) => {
  await openStory(page, open, 'Bottom Sheet/Two heights, opened at the higher')
  const line = page.getByText('1. A sheet follows')
  const openSheet = async () => {
    await page.getByRole('button', { name: 'Open' }).click()
    await comesTo(line, HIGH)
  }
  // A closing that was reported twice would put the count one too high, and the wait for the right
  // number would fail.
  const hasClosed = async (times: number) => {
    await line.waitFor({ state: 'detached' })
    await page.getByText(`Closed ${times} times`).waitFor()
  }

  await openSheet()
  // The finger goes 300 pixels down, which takes the line from 135 to about 435. That is 158 away
  // from the low rest and 300 from the high one, and the sheet settles at the low one.
  await drag(page, [200, 110], [200, 410], () => comesTo(line, HIGH + 300, 60))
  await comesTo(line, LOW)
  await page.keyboard.press('Escape')
  await hasClosed(1)

  await openSheet()
  await page.getByRole('button', { name: 'Close' }).click({ position: { x: 200, y: 40 } }) // what is dimmed
  await hasClosed(2)

  await openSheet()
  // From the same place, 770 pixels down lead far past the low rest, and the sheet closes instead
  // of stopping there.
  await drag(page, [200, 110], [200, 880])
  await hasClosed(3)
})

journey('a sheet that could scroll is still no higher than its content', async ({ page, open }) => {
  await openStory(page, open, 'Bottom Sheet/As high as its content, scrolling')
  await page.getByRole('button', { name: 'Open' }).click()
  // At 847 the line stands 254 pixels lower than in a sheet that rests at 40 % of the page.
  await comesTo(page.getByText('3. A sheet follows'), 847)
})

/** Where the keyboard is, and a screen reader with it. */
const focusIsOn = (place: Locator) => place.and(place.page().locator(':focus')).waitFor()

journey('a sheet lies over another, and shows it again when it goes', async ({ page, open }) => {
  await openStory(page, open, 'Bottom Sheet/Over another')
  const sheets = page.getByRole('dialog')
  const opener = page.getByRole('button', { name: 'Open' }).first()
  const upperOpener = sheets.getByRole('button', { name: 'Open' })
  // Measured while the button is uncovered. The click below goes to bare coordinates, because a
  // click on the button itself would wait until the sheet was out of the way.
  const { x = 0, y = 0 } = (await opener.boundingBox()) ?? {}
  await opener.click()
  await focusIsOn(sheets)
  await page.mouse.click(x + 10, y + 10) // the second of two taps closes nothing
  await upperOpener.click()
  await page.keyboard.press('Escape') // while it is still on its way up
  // This count stands inside the lower sheet and tells of the upper one. The closings of the lower
  // sheet are counted on the page behind.
  await sheets.getByText('Closed 1 times').waitFor()
  await upperOpener.click()
  const upper = sheets.nth(1).getByText('3. A sheet follows')
  await upper.waitFor()
  await focusIsOn(sheets.nth(1))
  await page.keyboard.press('Shift+Tab') // nothing before it can be reached
  expect(await opener.or(upperOpener).and(page.locator(':focus')).count()).toBe(0)

  await page.keyboard.press('Escape')
  await sheets.getByText('Closed 2 times').waitFor()
  await focusIsOn(upperOpener)
  await page.keyboard.press('Escape')
  await page.getByText('Closed 1 times').waitFor()
  await focusIsOn(opener)
})

journey('a sheet with a header is closed by its button and by the finger', async ({ page, open }) => {
  await openStory(page, open, 'Bottom Sheet Modal/With a footer')
  const title = page.getByRole('heading', { name: 'Your opinion' })
  const openSheet = async () => {
    await page.getByRole('button', { name: 'Open' }).click()
    await comesTo(title, 153)
  }
  await openSheet()
  await page.getByRole('button', { name: 'Close' }).click()
  await title.waitFor({ state: 'detached' })
  await page.getByText('Closed 1 times').waitFor()

  await openSheet()
  // The drag starts 12 pixels below the top of the heading, so it takes hold of the header.
  await drag(page, [200, 165], [200, 880])
  await title.waitFor({ state: 'detached' })
  await page.getByText('Closed 2 times').waitFor()
})

journey(
  'a dialog begins at its first button, bears its heading, and goes with Escape',
  async ({ page, open }) => {
    await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
    await open('/?frame=off&story=Action%20Modal/Default')
    // The long time-out does here what the wait for the count does in `openStory`.
    await page.getByRole('button', { name: 'Show', exact: true }).click({ timeout: 60_000 })
    const dialog = page.getByRole('dialog', { name: 'Autofill previous blank shifts' })
    await focusIsOn(dialog.getByRole('button', { name: 'Close' }))
    await page.keyboard.press('Escape')
    await dialog.waitFor({ state: 'detached' })
  },
)

journey('an empty selector opens wherever its box is pressed', async ({ page, open }) => {
  await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
  await open('/?frame=off&story=Fields%20of%20a%20form/Mandatory')
  const selector = page.getByRole('button', { name: 'Grund' })
  await selector.waitFor({ timeout: 60_000 })
  const { height = 0 } = (await selector.boundingBox()) ?? {}
  expect(height).toBeGreaterThanOrEqual(40) // all of the box inside its border
  // Two pixels below the upper edge, where a press would miss if just the middle of the box
  // reacted.
  await selector.click({ position: { x: 100, y: 2 } })
  await page.getByRole('dialog').waitFor()
})
