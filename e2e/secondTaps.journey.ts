/*
 * Presses twice in quick succession and checks what the second press does. Presses go to points on
 * the page, measured beforehand with placeOf, because a press on a button would wait until that
 * button is ready and so hide the case in question. Where the moment matters, the page's clock is
 * paused and run forward until the new thing lies under the pointer. Records and requests on the
 * platform then tell how often something was really done.
 */
import type { Locator, Page } from 'playwright-core'
import { journey } from './harness'
import { clockWidget, MORNING } from './harness/clockWidget'
import { pauseClock, runClockUntil } from './harness/pauseClock'
import { openFromMore } from './harness/sheets'
import { openSettings } from './harness/signOut'
import { until } from './harness/until'

type Place = readonly [x: number, y: number]

/** Where a button stands, at a part of its width. A press there doesn't wait until it is heard, as one on a button does. */
async function placeOf(button: Locator, part = 0.5): Promise<Place> {
  // A trial goes through the checks of a click without clicking, so the box is measured after any
  // movement has ended.
  await button.click({ trial: true }) // it stands still
  const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {}
  return [x + width * part, y + height / 2]
}

const press = (page: Page, [x, y]: Place) => page.mouse.click(x, y)

journey('who knows the way needn’t wait: a row counts as soon as its screen is there', async walk => {
  const { page } = walk
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  await walk.signIn('employee')
  await openFromMore(page, 'Documents')
  // Pressed near the left end, while the folder is pressed near its right end. Two presses so far
  // apart aren't a double tap on one spot.
  await press(page, await placeOf(button('My documents'), 0.1))
  const folder = button(/Payslips/)
  await folder.waitFor()
  await page.waitForTimeout(150)
  // Measured directly and not with placeOf, which would first wait for the row to stand still and
  // lose the haste that is being tried.
  const { x = 0, y = 0, width = 0, height = 0 } = (await folder.boundingBox()) ?? {}
  await press(page, [x + width * 0.9, y + height / 2])
  await button(/Nómina/)
    .first()
    .waitFor()
})

journey(
  'the second tap in a dialog doesn’t press what it has covered',
  async walk => {
    const { page } = walk
    const { press: pressButton, told, button, pass, recordOf } = clockWidget(walk)
    await walk.signIn('breaks')
    await pressButton('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 7 })
    await pressButton('Clock out')
    await page.getByText(/alerts? in your timesheet/).waitFor()
    // The screen has a "Clock out" of its own; the last one belongs to the dialog.
    const place = await placeOf(button('Clock out').last())
    await press(page, place)
    await page.waitForTimeout(250)
    // The same point again, a quarter of a second later, when the dialog may have gone and
    // uncovered what lies below.
    await press(page, place)
    await told('You clocked out successfully')
    await button('Clock in').waitFor()
    expect(await page.getByRole('tab', { name: 'Home', selected: true }).isVisible()).toBe(true)
    // One stretch from 09:00, seven hours long. A second press that counted could have clocked in
    // again or opened another tab.
    expect(await recordOf('breaks')).toEqual(['work 09:00 16:00'])
  },
  MORNING,
)

journey(
  'the second tap on "Approve" leaves the next card alone, which takes the one after',
  async walk => {
    const { page, platform } = walk
    const approvals = async () =>
      (await platform.requests('POST /approvals/materialized_approval_flows/bulk_approve')).length
    const approve = page.getByRole('button', { name: 'Approve, Aitana Robles' })
    const next = page.getByRole('button', { name: 'Approve, Alba Serrano' })
    await walk.signIn('manager')
    await page.getByRole('button', { name: 'Inbox' }).first().click()
    const [x, y] = await placeOf(approve)
    await page.mouse.move(x, y)
    await page.mouse.wheel(0, -300) // the next card comes to its place only if all of it is in view
    await page.waitForTimeout(500)
    const place = await placeOf(approve)
    // With the clock stopped, the next card moves up just as far as the steps below let it.
    await pauseClock(page)
    await press(page, place)
    // The next card has arrived once its upper edge is above the pressed point. A card that isn't
    // there gives Infinity, which is never above it.
    await runClockUntil(page, 'the next one lies there', async () => {
      const { y = Infinity } = (await next.boundingBox()) ?? {}
      return y < place[1]
    })
    await press(page, place)
    // Lets the page's timers run on, then waits in real time, so that a wrong second request would
    // have gone out before the count.
    await page.clock.runFor(700)
    await page.waitForTimeout(500)
    expect(await approvals()).toBe(1)
    // The same point for the third time, now after a pause: this press does count, and approves
    // the next card.
    await press(page, place) // at the pace of somebody with many cards to decide
    await page.clock.resume()
    await until(page, 'the next one is approved', async () => (await approvals()) === 2)
  },
  MORNING,
)

journey(
  'somebody who taps twice for an add-on asks for it once, and only when they can have read how',
  async walk => {
    const { page, platform } = walk
    const button = (name: string) => page.getByRole('button', { name }).last()
    await walk.signIn('manager')
    await openSettings(page)
    await button('New at Quorvelle').click()
    await page.getByText('Lend phones, tablets and scanners, and know who has them').last().click()
    const place = await placeOf(button('Get this feature'))
    await pauseClock(page)
    await press(page, place)
    await runClockUntil(page, 'the sheet is there', () => button('Contact me').isVisible())
    // The sheet has been visible for a moment when the second tap falls on the place of the first.
    // It must not send the request yet.
    await page.clock.runFor(400)
    await press(page, place)
    await page.clock.resume()
    // By now the button could be pressed, so an empty list of requests isn't due to a sheet that
    // never got ready.
    await button('Contact me').click({ trial: true })
    expect(await platform.requests('CreateUpsellRequest')).toEqual([])

    // The request stays open while the sheet is closed and opened again. The button must then be
    // disabled, which keeps it at one request.
    await platform.keepSilent('CreateUpsellRequest')
    await button('Contact me').click()
    await page.keyboard.press('Escape')
    await page.getByRole('dialog').waitFor({ state: 'detached' })
    await button('Get this feature').click()
    await button('Contact me').waitFor()
    expect(await button('Contact me').isDisabled()).toBe(true)
    await platform.clearNext()
    await page.getByText('Contact request sent').waitFor()
    expect(await platform.requests('CreateUpsellRequest')).toHaveLength(1)
  },
  MORNING,
)
