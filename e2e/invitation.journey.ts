/*
 * Clocks in on a phone that has not been asked for permissions yet and looks at the invitation to
 * reminders that may follow. It has to fit a small screen, and stay away once notifications have
 * been decided.
 */
import { journey } from './harness'
import { clockWidget, MORNING } from './harness/clockWidget'
import { setDevice } from './harness/device'

const UNDECIDED = {
  permissions: { camera: 'undetermined', location: 'undetermined', notifications: 'undetermined' },
} as const
const TITLE = 'Enable clock-in reminders'

journey(
  'on a small phone, the invitation after a clock-in shows how to turn it down',
  async walk => {
    const { page } = walk
    await walk.signIn('phone')
    await clockWidget(walk).press('Clock in')
    await page.getByText(TITLE).waitFor()
    const skip = page.getByRole('button', { name: 'Skip for now' })
    // A trial waits until the button could be pressed, without pressing it.
    await skip.click({ trial: true })
    const place = await skip.boundingBox()
    // The lower edge against the height of the window: a button at 580 that is 48 high ends at 628
    // and fits.
    expect((place?.y ?? 0) + (place?.height ?? 0)).toBeLessThanOrEqual(640)
  },
  { ...MORNING, viewport: { width: 360, height: 640 }, device: UNDECIDED },
)

journey(
  'whoever has decided about notifications since the start is not asked again',
  async walk => {
    const { page } = walk
    const { press, told } = clockWidget(walk)
    await walk.signIn('phone')
    await page.getByRole('button', { name: 'Clock in', exact: true }).waitFor()
    // Changed only after the app has started, so an answer remembered from the start would be
    // outdated.
    await setDevice(page, { permissions: { ...UNDECIDED.permissions, notifications: 'denied' } })
    await press('Clock in')
    await told('You clocked in successfully')
    // Gives a late invitation the time to appear before none is counted.
    await page.waitForTimeout(500)
    expect(await page.getByRole('dialog').count()).toBe(0)
  },
  { ...MORNING, device: UNDECIDED },
)
