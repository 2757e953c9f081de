/*
 * Signs in with a finger in a browser whose device the test controls: `setDevice` says which
 * biometrics there are and how a prompt ends. The first journey switches the finger on, has the
 * platform end the session, and sees who gets back in and how. The second begins without an
 * enrolled finger and follows the switch to the phone's settings and back. The platform's list of
 * requests shows whether a sign-in was really sent.
 */
import type { Page } from 'playwright-core'
import type { DeviceState } from '@/platform/device/types'
import { journey, type Journey } from './harness'
import { setDevice } from './harness/device'
import { signIn } from './harness/signIn'
import { openSettings, signOut } from './harness/signOut'

const finger: DeviceState['biometrics'] = { kinds: ['fingerprint'], isEnrolled: true, result: 'success' }

const home = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true })
const form = (page: Page) => page.getByRole('button', { name: 'Log in', exact: true })
const fingerButton = (page: Page) => page.getByRole('button', { name: 'Log in with Touch ID' })
const fingerSwitch = (page: Page) => page.getByRole('switch', { name: 'Touch ID login' })
/**
 * Matches the switch only while it is checked. Waiting for it to be "detached" therefore means
 * that the switch is off, not that it has left the page.
 */
const isOn = (page: Page) => fingerSwitch(page).and(page.locator(':checked'))

async function openBiometrics(page: Page) {
  await openSettings(page)
  await page.getByRole('button', { name: 'Touch ID' }).click()
  await fingerSwitch(page).waitFor()
}

/** The platform has forgotten the session when the app is opened the next time. */
async function returnAfterLongTime({ page, platform }: Journey) {
  platform.expectRefusal('/') // whatever the start-up still asks for while the sign-out runs
  // Queued before the reload, because the start-up is what has to run into the 401. The requests
  // so far are forgotten, so that later checks see just those of the new start.
  await platform.next({ method: 'GET', path: '/features', status: 401, body: { error: 'ended' } })
  await platform.forgetRequests()
  await page.reload()
}

journey('a finger signs in, and a password does where the finger fails', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await openBiometrics(page)
  await fingerSwitch(page).click()
  await isOn(page).waitFor()

  await returnAfterLongTime(walk)
  await home(page).waitFor()
  // Nobody typed or pressed anything after the reload, so this sign-in came from the finger. The
  // empty rest shows that it was sent once.
  const [sent, ...others] = await platform.requests('POST /users/api/sign_in')
  expect(sent?.body).toMatchObject({ user: { email: 'employee@quorvelle.test' } })
  expect(others).toEqual([])

  // Set before the reload, since the prompt comes up by itself at the start. A finger that can't
  // be read brings a message, a cancelled prompt comes next, and neither may send a sign-in.
  await setDevice(page, { biometrics: { ...finger, result: 'unable_to_process' } })
  await returnAfterLongTime(walk)
  await page.getByRole('alert').getByText('There was an error activating Touch ID').waitFor()
  await setDevice(page, { biometrics: { ...finger, result: 'user_cancel' } })
  await fingerButton(page).click()
  expect(await platform.requests('POST /users/api/sign_in')).toEqual([])
  await signIn(page, 'employee@quorvelle.test')
  await home(page).waitFor()

  // Signing out by hand ends the finger's offer too, unlike a session that the platform ended. The
  // form is awaited before the check because `isVisible` doesn't wait for the page to be drawn.
  await signOut(page)
  await form(page).waitFor()
  await page.reload()
  await form(page).waitFor()
  expect(await fingerButton(page).isVisible()).toBe(false)
})

journey(
  'a phone that knows no finger yet is shown the way to its settings',
  async walk => {
    const { page } = walk
    await walk.signIn('employee')
    await openBiometrics(page)
    await fingerSwitch(page).click()
    const sheet = page.getByRole('dialog')
    await sheet.getByRole('heading', { name: 'Activate Touch ID in your device' }).waitFor()
    await sheet.getByRole('button', { name: 'Open Settings' }).click()
    await sheet.waitFor({ state: 'detached' })
    expect(await page.evaluate(() => window.__device?.actions)).toEqual([{ did: 'openSettings' }])

    await setDevice(page, { isForeground: false })
    // The finger was enrolled while the app was away, so the return has to bring the new state. A
    // cancelled prompt leaves the switch off; the successful one after it turns it on.
    await setDevice(page, { isForeground: true, biometrics: { ...finger, result: 'user_cancel' } })
    await fingerSwitch(page).click()
    await isOn(page).waitFor({ state: 'detached' })
    await setDevice(page, { biometrics: finger })
    await fingerSwitch(page).click()
    await isOn(page).waitFor()
    await fingerSwitch(page).click()
    await isOn(page).waitFor({ state: 'detached' })
  },
  { device: { biometrics: { ...finger, isEnrolled: false } } },
)
