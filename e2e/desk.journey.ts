/*
 * Checks the layout and the mouse handling in windows of desktop size, with touch switched off.
 * The first journey measures boxes on the page: the centred column, scrolling from beside it and
 * the full week of shifts. The second presses, moves and releases the mouse step by step to tell a
 * drag from a press. Positions are read from the page just before they are used, since sheets and
 * rows move.
 */
import { journey } from './harness'
import { hasComeToRest, openFromMore, sheetButton } from './harness/sheets'
import { openSettings, signOutButton } from './harness/signOut'
import { until } from './harness/until'

const DESK = { width: 1280, height: 800 }
const HALF_A_DESK = { width: 683, height: 800 }

journey(
  'at a desk a screen stays together in the middle, scrolls beside it, shows a whole week, and is not to be turned',
  async ({ page, signIn }) => {
    await signIn('employee')
    const news = page.getByRole('heading', { name: 'Latest news' })
    await news.waitFor()
    const clockIn = await page.getByRole('button', { name: 'Clock in', exact: true }).boundingBox()
    expect(clockIn?.width).toBeLessThan(800)
    // Left edge plus half the width is the middle: a button 400 wide at 440 gives 640, half of
    // 1280. With 0 digits the two may differ by less than half a pixel. A missing box counts as 0
    // and fails.
    expect((clockIn?.x ?? 0) + (clockIn?.width ?? 0) / 2).toBeCloseTo(DESK.width / 2, 0)

    const topOfNews = async () => (await news.boundingBox())?.y ?? 0
    const before = await topOfNews()
    // A column under 800 wide, centred in 1280, begins beyond 240, so the pointer at 60 lies
    // beside it.
    await page.mouse.move(60, 400)
    await until(page, 'the page has moved', async () => {
      // The wheel call doesn't wait for the scrolling it causes, so it is repeated until the
      // heading has moved up.
      await page.mouse.wheel(0, 300)
      return (await topOfNews()) < before
    })

    await openFromMore(page, 'People')
    await page.getByRole('button', { name: 'Search' }).click()
    await page.setViewportSize({ ...DESK, height: 600 }) // which is no keyboard: the tab bar stays
    await page.getByTestId('tab-shifts').click()
    await page.getByRole('button', { name: /Early/ }).first().waitFor()
    expect(await page.getByText('Rotate your phone to expand the view').count()).toBe(0)
    const [monday, sunday] = await Promise.all(
      ['Mon 18', 'Sun 24'].map(day => page.getByText(day, { exact: true }).boundingBox()),
    )
    // A day that isn't laid out fails here as well: `undefined` is not above 0, and a sum with
    // `NaN` is not below the width.
    expect(monday?.x).toBeGreaterThan(0)
    expect((sunday?.x ?? NaN) + (sunday?.width ?? NaN)).toBeLessThan(DESK.width)
  },
  { viewport: DESK, hasTouch: false },
)

journey(
  'a mouse drags a row to the cards beyond the window, or a sheet, and presses nothing by that, but answers a question',
  async ({ page, signIn }) => {
    const card = (name: RegExp) => page.getByRole('button', { name })
    await signIn('newcomer')
    await card(/^Recipe book/).waitFor() // the last to come
    await card(/^Workshop/).hover()
    const top = (await card(/^Workshop/).boundingBox())?.y ?? 0
    await page.mouse.down()
    // The button is released over the card it was pressed on, which a browser may take for a
    // click. That the Tasks card can be pressed next shows that Workshop was not opened.
    await page.mouse.move(10, top + 20, { steps: 5 }) // still on the card, which comes along
    await page.mouse.up()
    // Boxes are measured outside the window too, so a left edge below 683 tells that the drag has
    // brought the card into view.
    expect((await card(/Tasks on due$/).boundingBox())?.x).toBeLessThan(HALF_A_DESK.width)
    await card(/Tasks on due$/).click()
    await page.getByRole('heading', { name: 'Tasks', exact: true }).waitFor()

    await page.getByTestId('tab-more').click()
    await hasComeToRest(page.getByRole('dialog'))
    await sheetButton(page, 'People').hover()
    await page.mouse.down()
    // The drag starts on a button of the sheet, which must neither be pressed by it nor be out of
    // reach afterwards.
    await page.mouse.move(HALF_A_DESK.width / 2, 300, { steps: 5 })
    await page.mouse.up()
    await hasComeToRest(page.getByRole('dialog'))
    await sheetButton(page, 'People').click()
    await page.getByRole('heading', { name: 'People', exact: true }).waitFor()

    await openSettings(page)
    await signOutButton(page).click()
    await card(/^Cancel$/).hover()
    const { x = 0, y = 0 } = (await card(/^Cancel$/).boundingBox()) ?? {}
    await page.mouse.move(x + 20, y + 10)
    await page.mouse.down()
    // The pointer slips 12 pixels, from `y + 10` to `y + 22`, and this must still count as a press
    // on Cancel.
    await page.mouse.move(x + 20, y + 22, { steps: 3 }) // as a hand slips
    await page.mouse.up()
    await card(/^Cancel$/).waitFor({ state: 'detached' })
  },
  { viewport: HALF_A_DESK, hasTouch: false },
)
