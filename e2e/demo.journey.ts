/*
 * Takes the app into demo mode and back out of it, by link, by scanned code and by the banner. One
 * sandbox, started before the first journey and closed after the last, plays the demo's platform,
 * while `walk.platform` is the one the app begins on. Counting requests on both sides shows which
 * of them the app is talking to. Starting or ending a demo reloads the page, so those answers go
 * through `answerAndRestart`; a cancel or an acknowledged error uses plain `answer`. The demo
 * sandbox is shared, so requests left over from one journey can show up in the next unless they
 * are forgotten.
 */
import type { Page } from 'playwright-core'
import { createSandbox, type Sandbox } from '~/sandbox'
import { journey } from './harness'
import { DEMO_CODE, holdBeforeCamera, WORKPLACE_CODE } from './harness/camera'
import { setDevice } from './harness/device'
import { PlatformControl } from './harness/platform'
import { signIn } from './harness/signIn'
import { openSettings } from './harness/signOut'
import { until } from './harness/until'

let demoSandbox: Sandbox
beforeAll(async () => {
  // Port 0 asks the system for a free port, so the address is known only from `demoSandbox.url`
  // once this has resolved.
  demoSandbox = await createSandbox({ port: 0 })
})
afterAll(() => demoSandbox.close())

const home = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true })
const banner = (page: Page) => page.getByText('You are in demo mode')
/**
 * The dialog is found by its title, so a different question on the screen leaves the click waiting
 * until it times out.
 */
const question = (page: Page, title: string) => page.getByRole('alertdialog', { name: title })
const answer = (page: Page, title: string, button: string) =>
  question(page, title).getByRole('button', { name: button }).click()

/** The app starts anew on the other platform; whatever is typed before that is lost. */
async function answerAndRestart(page: Page, title: string, button: string) {
  // Listening has to begin before the click, since a load that fires earlier than the listener
  // would be missed and the wait would never end.
  const restarted = page.waitForEvent('load')
  await answer(page, title, button)
  await restarted
}

const openDemoLink = (page: Page, query: Record<string, string>) =>
  page.evaluate(
    address => window.__device?.openLink(address),
    `quorvelle://demo-start?${new URLSearchParams(query)}`,
  )

// The request lists are emptied at each crossing, so that an empty list on one side and a single
// sign-in on the other prove where the app has gone.
journey('a link leads into a demo on another platform, and the banner back out of it', async walk => {
  const { page, platform } = walk
  const demo = new PlatformControl(demoSandbox.url)
  await walk.signIn('employee')
  await home(page).waitFor()
  await platform.forgetRequests()

  const link = { apiEndpoint: `${demo.url}/platform`, frontendEndpoint: `${demo.url}/web` }
  // A cancelled link must leave the session alone, hence no `DELETE /sessions` afterwards. This
  // link also carries two parameters besides the endpoints, and still raises the same question.
  await openDemoLink(page, { ...link, e2e: 'false', plan: 'enterprise' })
  await answer(page, 'Start demo', 'Cancel')
  await home(page).waitFor()
  expect(await platform.requests('DELETE /sessions')).toEqual([])

  platform.expectRefusal('/') // the screens go on asking until the app starts anew
  await openDemoLink(page, link)
  // The answer to the sign-out is held back for 1500 ms so that the progress bar stays long enough
  // to be seen.
  await platform.next({ path: '/sessions', method: 'DELETE', delay: 1500 })
  // This wait is started but not awaited, because the bar comes only after the click below and is
  // gone with the restart. Awaiting it here would block before anything is pressed.
  const isBusy = page.getByRole('progressbar', { name: 'Loading' }).waitFor()
  await answerAndRestart(page, 'Start demo', 'Start')
  await isBusy
  await banner(page).waitFor()
  expect(await platform.requests('DELETE /sessions')).toHaveLength(1)
  await platform.forgetRequests()
  await signIn(page, 'manager@quorvelle.test')
  await home(page).waitFor()
  // The reload checks that both the demo and its session are remembered: the demo has still seen
  // one sign-in, and the first platform has been asked nothing.
  await page.reload()
  await home(page).waitFor()
  expect(await demo.requests('POST /users/api/sign_in')).toHaveLength(1)
  expect(await platform.requests()).toEqual([])

  // The banner's button only raises the question. The press that restarts the app is the one
  // inside the dialog, which bears the same name.
  await page.getByRole('button', { name: 'End demo' }).click()
  await answerAndRestart(page, 'End demo', 'End demo')
  await banner(page).waitFor({ state: 'detached' })
  expect(await demo.requests('DELETE /sessions')).toHaveLength(1)
  await demo.forgetRequests()
  await walk.signIn('employee')
  await home(page).waitFor()
  expect(await platform.requests('POST /users/api/sign_in')).toHaveLength(1)
  expect(await demo.requests()).toEqual([])
})

// The demo starts although the sign-out can't be delivered, and the app goes on trying from inside
// the demo until the first platform answers.
journey('who left for a demo before the platform had heard of it is heard from within', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await home(page).waitFor()
  platform.expectRefusal('/') // the screens go on asking until the app starts anew
  await platform.next({ path: '/sessions', method: 'DELETE', drop: true, times: 99 })
  await openDemoLink(page, { apiEndpoint: `${demoSandbox.url}/platform` })
  await answerAndRestart(page, 'Start demo', 'Start')
  await banner(page).waitFor()
  // Forgetting comes before `clearNext`. The other way round, a sign-out that got through between
  // the two would be wiped from the list and waited for in vain.
  await platform.forgetRequests()
  await platform.clearNext()
  // A recorded request is not enough, since attempts may fail; the session counts as ended once
  // one of them was answered with 204.
  const hasEnded = async () =>
    (await platform.requests('DELETE /sessions')).some(({ status }) => status === 204)
  await until(page, 'the platform has heard', hasEnded)
})

journey('an address that is no demo server is refused before anything is asked of it', async walk => {
  const { page, platform } = walk
  // The listener is attached before the app is opened, so that the hosts of its very first
  // requests are collected too.
  const asked: string[] = []
  page.on('request', request => asked.push(new URL(request.url()).hostname))
  await walk.open()
  await page.getByLabel('Email address').waitFor()

  const demo = new PlatformControl(demoSandbox.url)
  await demo.forgetRequests()
  const good = `${demo.url}/platform`
  // In turn: a host that merely begins with a known name, a `localhost` that is the user name
  // before the `@` while the host is `elsewhere.test`, a good platform paired with a foreign
  // frontend, and a text that is no absolute address.
  const bad: Record<string, string>[] = [
    { apiEndpoint: 'https://quorvelle.test.elsewhere.test/platform' },
    { apiEndpoint: 'http://localhost@elsewhere.test/platform' },
    { apiEndpoint: good, frontendEndpoint: 'https://elsewhere.test' },
    { apiEndpoint: 'demo' },
  ]
  for (const query of bad) {
    await openDemoLink(page, query)
    await answer(page, 'Invalid demo URL', 'Ok')
    await page.getByLabel('Email address').waitFor()
  }
  // The set folds many requests into one entry per host, so a single call to `elsewhere.test`
  // would make it differ. Host names leave out the port, which is why the demo sandbox's own list
  // is checked as well.
  expect(new Set(asked)).toEqual(new Set(['localhost']))
  expect(await demo.requests()).toEqual([])

  // This address passes the check and is therefore asked, but nothing useful answers at its path.
  // That leads to a different message from the one above.
  platform.expectRefusal('/nowhere')
  await openDemoLink(page, { apiEndpoint: `${good}/nowhere` })
  await answer(page, 'Demo URL not responding', 'Ok')
  await page.getByLabel('Email address').waitFor()
  expect(await banner(page).isVisible()).toBe(false)
})

// Three scans: with the camera blocked, with a code that is no demo address, and with a demo code.
// The address in the last is answered by a route in the browser, whose allow-origin header is
// needed because the page would otherwise not be let read a reply from another origin.
journey('a code leads into a demo as its link does; another one, or no camera, leads nowhere', async walk => {
  const { page } = walk
  const openScanner = async () => {
    await openSettings(page)
    await page.getByRole('button', { name: 'Language', exact: true }).waitFor()
    // The link is opened only after the settings have shown a button of their own, so that the
    // scanner is started from a screen that has settled.
    await page.evaluate(() => window.__device?.openLink('quorvelle://e2e_commands/scanDemoCode'))
  }
  const scanner = page.getByRole('heading', { name: 'Scan the demo code' })
  // The other two permissions stay the same in both cases, so the camera alone makes the
  // difference.
  const setCamera = (camera: 'blocked' | 'granted') =>
    setDevice(page, { permissions: { camera, location: 'undetermined', notifications: 'granted' } })

  await holdBeforeCamera(page.context(), WORKPLACE_CODE)
  await walk.signIn('employee')
  await home(page).waitFor()
  await setCamera('blocked')
  await openScanner()
  await answer(page, 'No access to camera', 'Ok')
  await setCamera('granted')
  await openScanner()
  await answer(page, 'This is not a demo url', 'Ok')
  await scanner.waitFor({ state: 'detached' })

  // Nobody listens at the code's address.
  await page.route('http://localhost/', route =>
    route.fulfill({ headers: { 'Access-Control-Allow-Origin': '*' } }),
  )
  await holdBeforeCamera(page.context(), DEMO_CODE)
  await page.reload()
  await openScanner()
  await answer(page, 'Start demo', 'Cancel')
  await home(page).waitFor()
  expect(await scanner.count()).toBe(0)
})

journey('a link out of the demo asks over the app, and who cancels stays', async walk => {
  const { page } = walk
  await walk.signIn('employee')
  await home(page).waitFor()
  await page.evaluate(() => window.__device?.openLink('quorvelle://demo-end'))
  await answer(page, 'End demo', 'Cancel')
  // A click, unlike a wait, needs the tab to be uncovered, so it also proves that the dialog no
  // longer lies over the app.
  await home(page).click()
})

journey('a demo whose platform has gone can still be left', async walk => {
  const { page, platform } = walk
  // This journey closes its demo server halfway, so it starts one for itself; closing the shared
  // one would take it from the other journeys.
  const shortLived = await createSandbox({ port: 0 })
  await walk.open()
  await page.getByLabel('Email address').waitFor()
  await openDemoLink(page, { apiEndpoint: `${shortLived.url}/platform` })
  await answerAndRestart(page, 'Start demo', 'Start')
  await banner(page).waitFor()

  platform.expectLostLine()
  await page.getByRole('button', { name: 'End demo' }).click()
  await shortLived.close()
  // Closing a local server doesn't make the browser consider itself offline, so the event is sent
  // by hand.
  await page.evaluate(() => dispatchEvent(new Event('offline')))
  await page.getByRole('heading', { name: 'There is no connection' }).waitFor()
  await answer(page, 'End demo', 'Cancel') // it lies on top, though it was there before

  // After the reload the way out is a button within the notice itself. The sign-in that follows
  // succeeds only if the app has returned to the first platform.
  await page.reload()
  const notice = page.getByRole('dialog', { name: 'There is no connection' })
  await notice.getByRole('button', { name: 'End demo' }).click()
  await answerAndRestart(page, 'End demo', 'End demo')
  await walk.signIn('employee')
  await home(page).waitFor()
})
