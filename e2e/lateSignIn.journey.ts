/*
 * Browser journeys in which something from an earlier sign-in arrives after the person has gone
 * back, signed in as somebody else or signed out. The scripted platform is told first to delay an
 * answer or keep silent, then the page is driven on, and the check comes once the late thing has
 * had its time. Checks made sooner would pass without proving anything. Several journeys also
 * reload, because the session that was kept could be the wrong one while the screen still looks
 * right.
 */
import type { Page } from 'playwright-core'
import { journey } from './harness'
import { SEEDED_PASSWORD, signIn } from './harness/signIn'
import { openSettings, signOut } from './harness/signOut'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const home = (page: Page) => page.getByRole('tab', { name: 'Home' })

/** Longer than it takes to sign in otherwise. */
const LATE = 6_000

journey('a second factor that is confirmed too late signs nobody in', async walk => {
  const { page, platform, open } = walk
  await open()
  await platform.next({ path: '/users/api/sign_in/mfa', delay: LATE })
  await signIn(page, 'mfa@quorvelle.test')
  await page.getByLabel('Validation code').fill('123456')
  await button(page, 'Validate code').click()
  // Read after the press, so the moment counted from is not earlier than the request, and LATE
  // plus a second lies behind the answer.
  const sent = Date.now()
  await button(page, 'Back').click()
  await signIn(page, 'employee@quorvelle.test')
  await home(page).waitFor()
  // Sleeps only for what is left: if the second sign-in took 2.5 seconds, 4.5 of the 7 remain. On
  // a run slower than that the difference is negative, hence the zero.
  await page.waitForTimeout(Math.max(0, sent + LATE + 1_000 - Date.now()))

  await page.getByRole('heading', { name: /, Elías!$/ }).waitFor()
  // Clocking in needs a session that the platform accepts, which a greeting left on the screen
  // would not show.
  await button(page, 'Clock in').click()
  await button(page, 'Clock out').waitFor()
  await page.reload()
  await page.getByRole('heading', { name: /, Elías!$/ }).waitFor()
  await button(page, 'Clock out').waitFor()
})

journey('whoever goes back stays signed out, whatever comes late', async walk => {
  const { page, platform, open } = walk
  await open()
  await platform.keepSilent('POST /users/api/sign_in/mfa')
  await signIn(page, 'mfa@quorvelle.test')
  await page.getByLabel('Validation code').fill('123456')
  await button(page, 'Validate code').click()
  await button(page, 'Back').click()
  await platform.clearNext()
  // The login button is there already, so without this pause the next line would pass before
  // anything late could arrive.
  await page.waitForTimeout(1_000)
  await button(page, 'Log in').waitFor()
  await page.reload()
  await button(page, 'Log in').waitFor()
})

journey(
  'a newer sign-in at a provider stands, and a provider’s page that is finished too late opens nothing',
  async walk => {
    const { page, platform, open } = walk
    await open()
    await platform.next({ path: '/users/api/sign_in', delay: LATE })
    await signIn(page, 'employee@quorvelle.test')
    const sent = Date.now()
    // Listening begins before the press, since a popup that opens first would be missed.
    const google = page.waitForEvent('popup')
    await button(page, 'Sign in with Google').click()
    await (await google).getByRole('link', { name: 'Continue as Marta Quintana' }).click()
    await page.getByRole('heading', { name: /, Marta!$/ }).waitFor()
    // The password's answer is due by now, and the greeting must still be that of the person who
    // came in through the provider.
    await page.waitForTimeout(Math.max(0, sent + LATE + 1_000 - Date.now()))
    await page.reload()
    await page.getByRole('heading', { name: /, Marta!$/ }).waitFor()

    await signOut(page)
    await button(page, 'Sign in with SAML SSO').click()
    await page.getByRole('textbox', { name: 'Email address' }).fill('employee@quorvelle.test')
    const company = page.waitForEvent('popup')
    await button(page, 'Log in').click()
    const provider = await company
    await provider.getByRole('link', { name: 'Continue as Elías Romero' }).waitFor()
    // The provider's page stays open in its popup while the app itself goes back and somebody else
    // signs in.
    await button(page, 'Back').click()
    await signIn(page, 'manager@quorvelle.test', SEEDED_PASSWORD)
    await page.getByRole('heading', { name: /, Marta!$/ }).waitFor()
    // Emptied just before the press, so that the list below holds only what this late confirmation
    // sets off.
    await platform.forgetRequests()
    await provider.getByRole('link', { name: 'Continue as Elías Romero' }).click()
    await page.waitForTimeout(1_000)
    expect(await platform.requests('GET /cognito/oauth')).toEqual([])
  },
)

journey(
  'a single sign-on lets people in at once, however long the platform says nothing of who it was',
  async walk => {
    const { page, platform } = walk
    const askForProvider = async () => {
      await button(page, 'Sign in with SAML SSO').click()
      await page.getByRole('textbox', { name: 'Email address' }).fill('employee@quorvelle.test')
      await button(page, 'Log in').click()
    }
    platform.expectRefusal('/') // the start goes on asking for a moment
    await platform.next({ method: 'GET', path: '/features', status: 401, body: { error: 'ended' } })
    const signedOut = page.waitForResponse(answer => answer.request().method() === 'DELETE')
    await walk.signIn('manager') // whose session ends at once, and leaves their address on the phone
    await signedOut

    await platform.next({ path: '/saml/exists', delay: 60_000 })
    const opened = page.waitForEvent('popup') // by the press: a browser lets no answer open it
    await askForProvider()
    const empty = await opened
    // Back closes the popup, so its closing has to be listened for before that press.
    const closed = empty.waitForEvent('close')
    await button(page, 'Back').click()
    await closed
    // The lookup was still unanswered, so the popup had no provider's address to go to.
    expect(empty.url()).toBe('about:blank')
    await platform.clearNext()

    const company = page.waitForEvent('popup')
    await askForProvider()
    await platform.keepSilent('Bootstrap', 9)
    await (await company).getByRole('link', { name: 'Continue as Elías Romero' }).click()
    await button(page, 'Back').waitFor({ state: 'detached', timeout: 15_000 }) // well before the app gives that question up
    await platform.clearNext()
    await page.reload()
    await page.getByRole('heading', { name: /, Elías!$/ }).waitFor()
    await openSettings(page)
    // Settings must be drawn before the count below, or zero would only mean that nothing is there
    // yet.
    await button(page, 'Language').waitFor()
    expect(await button(page, 'Touch ID').count()).toBe(0) // it would open the manager's account
  },
)

journey('the next person hears nothing of what the last one did', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  platform.expectRefusal('/attendance/shifts/clock_in') // its session is over by then
  await platform.next({ path: '/attendance/shifts/clock_in', delay: LATE })
  await button(page, 'Clock in').click()
  const sent = Date.now()
  await signOut(page)
  await signIn(page, 'manager@quorvelle.test')
  await page.getByRole('heading', { name: /, Marta!$/ }).waitFor()
  // Looks every 200 ms until 8 seconds after the press, because an alert could come and go between
  // two distant looks.
  while (Date.now() < sent + LATE + 2_000) {
    expect(await page.getByRole('alert').allInnerTexts()).toEqual([])
    await page.waitForTimeout(200)
  }
})
