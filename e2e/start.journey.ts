/*
 * Follows the app from its start to its first screens: what it asks the platform and in which
 * order, which tabs people get, and where notifications and links lead. Other journeys disturb the
 * start with a cut line, missing answers, too many requests or maintenance, and expect the app to
 * recover. Disturbances are set up before the step that meets them, and a visible tab or heading
 * then marks the outcome.
 */
import type { Page } from 'playwright-core'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey } from './harness'
import { leaveForMoment } from './harness/device'
import { listQuestions } from './harness/steps'
import { until } from './harness/until'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

/**
 * Reading the texts does not wait for anything, so a tab has to be there first; otherwise the list
 * could be empty.
 */
async function tabNames(page: Page) {
  await tab(page, 'Home').waitFor()
  return page.getByRole('tab').allTextContents()
}

/** Without their icons, which are letters of a font. */
const words = (texts: string[]) => texts.map(text => text.replace(/[^\x20-\x7e]/g, ''))

journey('a signed-in start asks for what it needs, once and in order', async walk => {
  const { page, open } = walk
  await walk.signIn('employee')
  await tab(page, 'Home').waitFor()
  await page.goto('/sandbox/people') // away from home, which would still ask for its own
  // Listening begins after the first start and away from home, so the names come from the start
  // that follows. They are read once the Home tab is there.
  const names = listQuestions(page)
  await open()
  await tab(page, 'Home').waitFor()

  const together = [
    'GET /features',
    'GET /mobile/settings',
    'GET /permissions/permissions/contextless_v2',
    'GET /accesses/me',
    'GET /employees/me',
    'GET /contracts/contract_versions/me',
    'AttendanceEmployeeSettings',
  ]
  // Two questions open the start, and Bootstrap is asked a second time later. The seven names may
  // come in any order among themselves, but each comes once, after the last Bootstrap and before
  // the first 'GET /companies'. If the companies were never asked for, their index would be -1 and
  // the comparison would fail.
  expect(names.slice(0, 2)).toEqual(['GET /mobile/app_version_control', 'Bootstrap'])
  for (const name of together) {
    expect(names.filter(each => each === name)).toHaveLength(1)
    expect(names.lastIndexOf('Bootstrap')).toBeLessThan(names.indexOf(name))
    expect(names.indexOf(name)).toBeLessThan(names.indexOf('GET /companies'))
  }
  expect(names.filter(name => name === 'Bootstrap')).toHaveLength(2)
  expect(names.some(name => /^POST \/companies\/\d+\/select_current$/.test(name))).toBe(true)
})

journey('everybody sees the tabs that they may use', async walk => {
  const { page } = walk
  await walk.signIn('manager')
  expect(words(await tabNames(page))).toEqual(['Home', 'Shifts', 'Expenses', 'Time off', 'More'])
  await tab(page, 'More').click()
  await page.getByRole('button', { name: 'Documents', exact: true }).click()
  await page.getByRole('heading', { name: 'Documents', exact: true }).waitFor()
  // Documents has no tab of its own here, so More stays marked while it is open.
  expect(await tab(page, 'More').getAttribute('aria-selected')).toBe('true')
})

journey(
  'the back button leads to the first tab, and the More sheet opens the other one again',
  async walk => {
    const { page } = walk
    await walk.signIn('manager')
    const openDocuments = async () => {
      await tab(page, 'More').click()
      await page.getByRole('button', { name: 'Documents', exact: true }).click()
      await page.getByRole('heading', { name: 'Documents', exact: true }).waitFor()
      // The sheet must be gone before the next step, or going back could meet it while it is still
      // closing.
      await page.getByRole('dialog').waitFor({ state: 'detached' })
    }
    await openDocuments()
    await page.goBack()
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
    expect(await tab(page, 'More').getAttribute('aria-selected')).toBe('false')
    await openDocuments()
  },
)

journey(
  'a tapped notification opens its screen once, not at every start from then on',
  async walk => {
    const { page, open } = walk
    await walk.signIn('employee')
    await page.getByRole('heading', { name: 'Expenses', exact: true }).waitFor()
    // The same device starts again, and this time the tap it was given must not lead to Expenses.
    await open()
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
  },
  { device: { lastTap: { identifier: 'paid', data: { url: 'expenses' } } } },
)

journey('newcomers without regular access see three tabs and no more, and may send feedback', async walk => {
  const { page } = walk
  await walk.signIn('limited')
  await tab(page, 'Onboarding').waitFor({ state: 'attached' })
  // Hidden tabs are counted too; without them, a tab that is present but out of sight would escape
  // the claim that there are three.
  expect(words(await page.getByRole('tab', { includeHidden: true }).allTextContents())).toEqual([
    'Onboarding',
    'Documents',
    'Profile',
  ])
  await page.getByRole('button', { name: "Let's start onboarding" }).click()
  await tab(page, 'Profile').click()
  await page.getByRole('button', { name: 'Share your feedback' }).click()
  await page.getByLabel('Request or issue').waitFor()
})

journey('a start that loses its line begins anew when there is one again', async walk => {
  const { page, platform } = walk
  // The delay is an hour, so no answer can rescue the start in time and the lost line has to.
  await platform.next({ path: '/employees/me', delay: 3_600_000 })
  await walk.signIn('employee')
  const isAsked = async () => (await platform.requests('GET /employees/me')).length > 0
  // The question must be under way before the line is cut, so that the cut hits a start that is
  // waiting.
  await until(page, 'the start waits for an answer', isAsked)
  platform.expectLostLine()
  await page.context().setOffline(true)
  await page.getByRole('heading', { name: 'There is no connection' }).waitFor()
  await page.context().setOffline(false)
  await tab(page, 'Home').waitFor()
})

journey('a start that gets no answer says so, and goes on by itself', async walk => {
  const { page, platform, open } = walk
  await walk.signIn('employee')
  await tab(page, 'Home').waitFor()
  // The number is far above what a start should ask, so repeated attempts keep failing until
  // clearNext. After that nothing is pressed: the app has to try again unaided.
  await platform.next({ operation: 'Bootstrap', drop: true, times: 10_000 })
  await open()
  const notice = page.getByRole('heading', { name: 'There is no connection' })
  await notice.waitFor()
  await platform.clearNext()
  await tab(page, 'Home').waitFor()
  expect(await notice.count()).toBe(0)

  // Nor does a platform with too many visitors sign anybody out.
  for (const question of [{ operation: 'Bootstrap' }, { path: '/features' }])
    await platform.next({ ...question, status: 429 })
  await open()
  await tab(page, 'Home').waitFor()
})

journey('maintenance shows at the next health check, and ends with a later one or a return', async walk => {
  const { page, platform } = walk
  const notice = page.getByRole('heading', { name: 'Our site is under maintenance' })
  // The page's clock is replaced before the app loads, so its timers run on the replaced one and a
  // minute passes without real waiting.
  await page.clock.install()
  await walk.signIn('employee')
  await tab(page, 'Home').waitFor()
  // Each round brings maintenance on with one failed check and ends it in another way: by letting
  // time run to the next check, which succeeds, or by leaving the app and coming back.
  for (const end of [() => page.clock.runFor(61_000), () => leaveForMoment(page)]) {
    await platform.next({ path: '/livez', status: 503, times: 1 })
    await page.clock.runFor(61_000)
    await notice.waitFor()
    await end()
    await notice.waitFor({ state: 'detached' })
  }
})

/**
 * Headings are compared exactly. A link to a single item may still show the heading of its part,
 * as 'documents/7' does.
 */
const links: [path: string, heading: string][] = [
  ['documents/7', 'Documents'],
  ['my-documents/contracts/7', 'Documents'],
  ['posts/3', 'Social'],
  ['expenses', 'Expenses'],
  ['cards/4', 'Card details'], // nobody has it: the header stands all the same
  ['inbox', 'Inbox'],
  ['tasks', 'Tasks'],
  ['tasks/1/document/5', 'Tasks'],
  ['shifts/week/team/2026/12/24', 'Shifts'],
  ['my-trainings/3/detail', 'Course details'],
  ['trainings/list', 'Trainings'],
]

journey('every link opens its part of the app, from a cold start and while it runs', async walk => {
  const { page, platform } = walk
  await walk.signIn('manager')
  await tab(page, 'Home').waitFor()

  // Going to an address loads the app anew, so these are the cold starts. They are repeated with
  // the tab configuration late and then failing, since a link must reach its screen in both cases.
  await page.goto('/documents/7')
  await page.getByRole('heading', { name: 'Documents', exact: true }).waitFor()
  await platform.next({ operation: 'TabConfiguration', delay: 2000 }) // all else is there before it
  await page.goto('/expenses')
  await page.getByRole('heading', { name: 'Expenses', exact: true }).waitFor()
  await platform.next({ operation: 'TabConfiguration', status: 500 }) // then everybody has every tab
  await page.goto('/tasks')
  await page.getByRole('heading', { name: 'Tasks', exact: true }).waitFor()

  platform.expectRefusal('/posts/visits/find_or_create') // there is no such post, if the next link leaves time to ask
  // The expense's id is taken from the platform, while the paths in the table are fixed.
  const [expense] = (await (await callAs(platform.url, 'manager')).get('/expenses/expensables')).body
  for (const [path, heading] of [...links, [`expenses/${expense.id}`, 'Expense details']]) {
    // The address is handed to the running app without loading the page again. The optional call
    // does nothing where the device is absent, and the wait for the heading then has to tell.
    await page.evaluate(address => window.__device?.openLink(address), `quorvelle://${path}`)
    await page.getByRole('heading', { name: heading, exact: true }).waitFor()
  }
  // After all these links there must still be one set of tabs, not a new one stacked up by each
  // link.
  expect(await page.getByTestId('TabNavigator').count()).toBe(1)

  // Names that mean something to the navigation or to every object; and a way back, though nothing was there before.
  for (const path of ['/inbox?toString=1&state=x', `/expenses/${expense.id}?valueOf=1`]) {
    await page.goto(path)
    await page.getByRole('button', { name: 'Back' }).click()
    // The button going away shows that the press led somewhere, to a screen that offers no way
    // further back.
    await page.getByRole('button', { name: 'Back' }).waitFor({ state: 'detached' })
  }
})
