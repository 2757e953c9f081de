/*
 * Takes a person through sign-in, reload, sign-out and sessions that end by themselves, in one tab
 * or several. The outcome is read from three places: whether a page shows the tabs or the login
 * form, which requests the platform has recorded, and whose address is left in the device's
 * storage. Delays and failures are queued at the platform before the step that is to meet them.
 * The recorded requests are forgotten just before the stretch that is to be counted, so that
 * earlier sign-outs don't enter into it.
 */
import type { Page } from 'playwright-core'
import { journey } from './harness'
import { leaveForMoment } from './harness/device'
import { signIn } from './harness/signIn'
import { signOut } from './harness/signOut'
import { until } from './harness/until'

const tabs = (page: Page) => page.getByTestId('TabNavigator')
const form = (page: Page) => page.getByRole('button', { name: 'Log in', exact: true })

/** Of whom the device keeps records. */
async function findKept(page: Page) {
  // The storage is searched as one string, so an address counts as kept under whatever key it
  // lies. The result follows the order of the list below: with both there, it is employee, then
  // manager.
  const kept = await page.evaluate(() => JSON.stringify(localStorage))
  return ['employee', 'manager'].filter(person => kept.includes(`${person}@quorvelle.test`))
}

journey('a person signs in, is still signed in after a reload, and signs out', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await tabs(page).waitFor()

  await page.reload()
  await tabs(page).waitFor()

  await signOut(page)
  await form(page).waitFor()
  expect(await platform.requests('DELETE /sessions')).toHaveLength(1)

  // A session that had merely left the screen would come back here, as it did after the first
  // reload.
  await page.reload()
  await form(page).waitFor()
})

journey('a refused sign-in says why and keeps what was typed', async ({ page, platform, open }) => {
  platform.expectRefusal('/users/api/sign_in')
  await open()
  await signIn(page, 'employee@quorvelle.test', 'wrong')
  await page.getByRole('alert').getByText('Invalid email or password').waitFor()
  expect(await page.getByLabel('Email address').inputValue()).toBe('employee@quorvelle.test')
})

journey('a session that ends in mid-use signs out once, after the next sign-in too', async walk => {
  const { page, platform } = walk
  platform.expectRefusal('/') // the start-up goes on asking for a moment while the sign-out runs
  for (let round = 1; round <= 2; round += 1) {
    // Without this, the second round would count the sign-out of the first as well, and find two.
    await platform.forgetRequests()
    await platform.next({ method: 'GET', path: '/features', status: 401, body: { error: 'ended' } })
    // The wait begins before the sign-in, since the sign-out may already be answered by the time
    // `walk.signIn` returns.
    const signedOut = page.waitForResponse(answer => answer.request().method() === 'DELETE')
    await walk.signIn('employee')
    await signedOut
    await form(page).waitFor()
    expect(await platform.requests('DELETE /sessions')).toHaveLength(1)
  }
})

journey('who signs in while the end of the last session is still on its way stays signed in', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await tabs(page).waitFor()

  platform.expectRefusal('/') // the start fails, and signs out whoever it has found
  await platform.next({ operation: 'Bootstrap', status: 500 }, { method: 'DELETE', delay: 2000 })
  await platform.forgetRequests()
  await page.reload()
  await form(page).waitFor()
  await signIn(page, 'employee@quorvelle.test')
  await tabs(page).waitFor()
  const order = (await platform.requests()).map(({ method, path, status }) => `${method} ${path} ${status}`)
  // `indexOf` gives -1 for an entry that is missing, and a sign-in at place 0 would still be
  // greater than that. So the order proves something only together with the check that `end` was
  // found.
  const end = order.indexOf('DELETE /sessions 204')
  expect(order.indexOf('POST /users/api/sign_in 200')).toBeGreaterThan(end)
  expect(end).toBeGreaterThan(-1)
  expect(await form(page).isVisible()).toBe(false)
})

journey('an old tab goes over to whoever has signed in beside it, and signs nobody out', async walk => {
  const { page, platform } = walk
  platform.expectRefusal('/')
  await walk.signIn('employee')
  await tabs(page).waitFor()
  const [oldTab, forgottenTab] = [await page.context().newPage(), await page.context().newPage()]
  // The first visit counts as 1, the new beginning after the first press as 2, and the one after
  // the second press as 3.
  let starts = 0
  oldTab.on('load', () => (starts += 1))
  await Promise.all([oldTab.goto('/'), forgottenTab.goto('/')])
  await tabs(forgottenTab).waitFor()
  const press = () => oldTab.getByRole('tab', { name: 'Time off' }).click()
  const changePerson = async (next: string) => {
    await tabs(oldTab).waitFor()
    await oldTab.waitForLoadState('networkidle') // what it still asks for would begin it anew too early
    await signOut(page)
    await form(page).waitFor()
    await walk.signIn(next)
    await tabs(page).waitFor()
  }

  await changePerson('manager')
  await leaveForMoment(page)
  await forgottenTab.close()
  expect(await findKept(page)).toEqual(['manager'])
  await platform.forgetRequests()
  await press()
  await until(oldTab, 'it begins anew', async () => starts === 2)
  await tabs(oldTab).waitFor()
  await page.reload()
  await tabs(page).waitFor()
  expect(await platform.requests('DELETE /sessions')).toEqual([])

  await changePerson('manager')
  await page.close()
  await platform.reset() // it knows the new session no more than the old one
  await press()
  await form(oldTab).waitFor()
  expect(starts).toBe(3)
})

journey('whoever signs in while another tab is still starting stays signed in', async walk => {
  const { page, platform, open } = walk
  await open()
  await form(page).waitFor()
  const lateTab = await page.context().newPage()
  await platform.next({ operation: 'Bootstrap', delay: 3000 })
  // The sign-in below waits until the late tab has sent its request, so that the delayed answer
  // goes to that tab and not to the start of the person who signs in.
  await Promise.all([lateTab.waitForRequest(/graphql/), lateTab.goto('/')])
  await walk.signIn('employee')
  await tabs(page).waitFor()
  await form(lateTab).waitFor()
  await lateTab.waitForLoadState('networkidle')
  await page.reload()
  await tabs(page).waitFor()
  expect(await findKept(page)).toEqual(['employee'])

  await signIn(lateTab, 'manager@quorvelle.test')
  await tabs(lateTab).waitFor()
  await page.close()
  expect(await findKept(lateTab)).toEqual([])
})
