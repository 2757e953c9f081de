/*
 * Watches the requests between opening the app and the 'Clock in' button: how many steps follow
 * one another, which are repeated after a change of company, and whether a slow line is borne. The
 * recording or slowing is set up before the app is opened or somebody signs in.
 */
import type { Page } from 'playwright-core'

import { journey } from './harness'
import { slowDown } from './harness/badLine'
import { signOut } from './harness/signOut'
import { countSteps, listQuestions } from './harness/steps'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const clockIn = (page: Page) => button(page, 'Clock in')

journey('from the tap to "Clock in", nobody waits for more than four answers', async walk => {
  const { page, open } = walk
  await open()
  await button(page, 'Log in').waitFor()
  const goal = clockIn(page)
  // The lengths are exact, so a start that needs fewer steps fails here as well as one that needs
  // more.
  expect(await countSteps(page, { begin: () => walk.signIn('phone'), goal })).toHaveLength(5)
  expect(await countSteps(page, { begin: open, goal })).toHaveLength(4)
  expect(await countSteps(page, { begin: open, goal, connections: 6 })).toHaveLength(6)
})

journey('what was asked while the session worked on another company is asked again', async walk => {
  const { page, platform, open } = walk
  await walk.signIn('phone')
  await clockIn(page).waitFor()
  // No company is current, so the app has to select this one itself before it goes on.
  const elsewhere = [{ id: 11, name: 'Bakery', current: false }]
  await platform.next({ method: 'GET', path: '/companies', body: elsewhere })
  const questions = listQuestions(page)
  await open()
  await clockIn(page).waitFor()
  // If the selection was never sent, indexOf gives -1 and slice(-1) keeps one question, so the
  // four expected below can't all be found.
  const afterChoice = questions.slice(questions.indexOf('POST /companies/11/select_current'))
  expect(questions.indexOf('GET /attendance/shifts/open_shift')).toBeGreaterThan(
    questions.indexOf('GET /companies'),
  )
  expect(afterChoice).toEqual(
    expect.arrayContaining([
      'GET /features',
      'GET /employees/me',
      'TabConfiguration',
      'CheckForTabsVisibility',
    ]),
  )
})

journey('over a slow line people open the app, sign in and hand the phone on', async walk => {
  const { page, open } = walk
  await slowDown(page, 800)
  await walk.signIn('phone')
  await clockIn(page).click()
  await button(page, 'Clock out').waitFor()
  await open()
  await button(page, 'Clock out').waitFor()

  await signOut(page)
  await button(page, 'Log in').waitFor()
  await walk.signIn('buttons')
  await clockIn(page).waitFor()
  // The first person's running shift must not show for the second.
  expect(await button(page, 'Clock out').count()).toBe(0)
})
