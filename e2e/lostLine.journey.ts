/*
 * Journeys over a line that drops requests and a platform that is silent, failing or under
 * maintenance. Faults are placed either in the browser, where a request never leaves, or on the
 * scripted platform, which can still count what it was asked. Each journey then waits for the tabs
 * or the login form, the two places where people may end up, and some check the requests as well.
 * Where a time limit of the app matters, the page's clock is installed before opening and moved by
 * hand.
 */
import type { Page } from 'playwright-core'

import { journey } from './harness'
import { loseAtRandom } from './harness/badLine'
import { signIn } from './harness/signIn'
import { openSettings, signOut, signOutButton } from './harness/signOut'
import { until } from './harness/until'

const tabs = (page: Page) => page.getByTestId('TabNavigator')
const form = (page: Page) => page.getByRole('button', { name: 'Log in', exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
const clockIn = (page: Page) => page.getByRole('button', { name: 'Clock in', exact: true })

journey('on a line that fails at random moments everybody comes in, and nobody is signed out', async walk => {
  const { page, platform, open } = walk
  platform.expectLostLine()
  await walk.signIn('employee')
  await tabs(page).waitFor()
  for (const seed of [7, 2026]) {
    const mend = await loseAtRandom(page, seed)
    await open()
    await tabs(page).waitFor({ timeout: 60_000 })
    // The line is mended before the next round, so that the faults of two seeds don't add up.
    await mend()
  }
  // A sign-out would have told the platform with this request, so an empty list shows that the
  // session survived both rounds.
  expect(await platform.requests('DELETE /sessions')).toEqual([])
})

journey('an app whose own script was lost on its way asks for it again', async ({ page, platform, open }) => {
  platform.expectLostLine()
  // Only the first request for the script is cut off. The form can appear only if the page asks a
  // second time.
  await page.route(/\/entry-/, route => route.abort(), { times: 1 })
  await open()
  await form(page).waitFor()
})

journey('over such a line, whoever logs out is out, on the platform too', async walk => {
  const { page, platform, open } = walk
  platform.expectLostLine()
  await walk.signIn('employee')
  await openSettings(page)
  const mend = await loseAtRandom(page, 11)
  await signOutButton(page).click()
  await page.getByRole('button', { name: 'Yes' }).click()
  await form(page).waitFor()
  const hasHeard = async () => (await platform.requests('DELETE /sessions')).length > 0
  // The login form may show before the platform knows, so this is polled. The line is mended only
  // afterwards, which means the message got through the bad one.
  await until(page, 'the platform has heard of it', hasHeard)
  await mend()
  await open()
  await form(page).waitFor()
})

journey('a lost answer leaves people where they are, and a lost line lets them log out', async walk => {
  const { page, platform } = walk
  platform.expectLostLine()
  await platform.next({ operation: 'TabConfiguration', drop: true, times: 4 })
  await walk.signIn('phone')
  await clockIn(page).waitFor() // the company's modules have come later
  expect(await page.getByRole('tab', { name: 'Home', selected: true }).isVisible()).toBe(true)

  // The start has asked for Bootstrap already. Forgetting that makes the empty list below speak of
  // the failed press alone.
  await platform.forgetRequests()
  await page.route('**/attendance/shifts/clock_in', request => request.abort(), { times: 1 })
  await clockIn(page).click()
  await page.getByRole('alert').getByText('There was a problem').waitFor()
  await clockIn(page).waitFor()
  expect(await platform.requests('Bootstrap')).toEqual([]) // the app has not begun anew

  await openSettings(page)
  await signOutButton(page).click()
  // The line goes after the question is opened and before it is confirmed, so the sign-out itself
  // begins without one.
  await page.context().setOffline(true)
  await page.getByRole('button', { name: 'Yes' }).click()
  await heading(page, 'There is no connection').waitFor()
  await page.context().setOffline(false)
  await form(page).waitFor()
  expect(await tabs(page).isVisible()).toBe(false)
})

const tabQuestions = ['TabConfiguration', 'CheckForTabsVisibility', 'GetFeatureAvailabilities']

journey(
  'a question about the tabs that is never answered keeps nobody outside, nor a tab for good',
  async walk => {
    const { page, platform, open } = walk
    // Comes before opening, so that the timers which the app sets at its start already run on this
    // clock.
    await page.clock.install()
    await open()
    for (const question of tabQuestions) {
      await platform.forgetRequests()
      await platform.keepSilent(question)
      // The first round signs in, and the later ones start the app again with the session that is
      // there. The silence is set beforehand, as the start itself asks the question.
      await (question === tabQuestions[0] ? walk.signIn('manager') : open())
      const isAsked = async () => (await platform.requests(question)).length > 0
      // Moving the clock before the question is out would pass by a time limit that has not begun
      // to run.
      await until(page, `${question} is asked`, isAsked)
      await page.clock.fastForward(20_000)
      for (const name of ['Home', 'Shifts', 'Expenses', 'Time off', 'More']) {
        await page.getByRole('tab', { name, exact: true }).waitFor()
      }
    }
  },
)

journey('a platform that says nothing keeps nobody, and a start that it refuses says so', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await tabs(page).waitFor()
  await platform.next({ method: 'DELETE', delay: 60_000 })
  await signOut(page)
  await page.getByRole('progressbar', { name: 'Loading' }).waitFor()
  await form(page).waitFor()

  // Signing in succeeds here but reading the person fails, so the app has to return to the form
  // with a message. The second attempt meets no queued failure.
  await platform.next({ path: '/employees/me', status: 500 })
  platform.expectRefusal('/') // what the start still asks for while it signs out
  await signIn(page, 'employee@quorvelle.test')
  await page.getByRole('alert').getByText('An error has occurred').waitFor()
  await form(page).waitFor()
  await signIn(page, 'employee@quorvelle.test')
  await tabs(page).waitFor()
})

journey(
  'maintenance shows as soon as the start runs into it, and nothing lies under an old app',
  async walk => {
    const { page, platform, open } = walk
    await page.clock.install()
    await walk.signIn('phone')
    await clockIn(page).waitFor()
    await platform.next(
      { operation: 'Bootstrap', status: 503, times: 2 },
      { path: '/livez', status: 503, times: 9 }, // the gate for lost lines asks too, and the page that is left
    )
    await open()
    await heading(page, 'Our site is under maintenance').waitFor()
    await platform.clearNext()
    // Runs the timers one after another through the 61 seconds. A jump would fire a repeating
    // timer once at most, and the app has to ask again by itself.
    await page.clock.runFor(61_000)
    await tabs(page).waitFor()

    // The lowest version allowed is far above the running one, so the start has to stop at the
    // update page.
    await platform.next({
      path: '/mobile/app_version_control',
      body: [{ id: 1, operating_system: 'android', min_version: '99.0.0', min_suggested_version: null }],
    })
    await platform.forgetRequests()
    await open()
    await page.getByRole('button', { name: 'Update' }).click()
    expect(await platform.requests('GET /employees/me')).toEqual([])
    // Counted, not just looked at, because tabs hidden beneath the update page would be wrong as
    // well.
    expect(await tabs(page).count()).toBe(0)
  },
)
