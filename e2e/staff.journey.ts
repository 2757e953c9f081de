/*
 * Checks the tools that staff have inside the app: acting as another person, the debugging screen
 * and the switches for features. Expected people are looked up through a separate client, while
 * the page is driven through the settings. The first journey reads what the device has stored
 * after each change of person, so that answers to one of them cannot linger for the other.
 */
import type { Page } from 'playwright-core'
import { inflate } from '@/data/rest/compression'
import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { leaveForMoment } from './harness/device'
import type { PlatformControl } from './harness/platform'
import { openSettings } from './harness/signOut'
import { until } from './harness/until'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function openStaffTools(page: Page) {
  await openSettings(page)
  await button(page, 'Admin').click()
  await page.getByRole('heading', { name: 'Debugging', exact: true }).waitFor()
}

/**
 * The traces are pieces of text to search for in stored answers: the email, and the id written as
 * in compact JSON, so that id 7 becomes "employee_id":7. The bare number would turn up in
 * unrelated places.
 */
async function lookUp({ url }: PlatformControl, person: string) {
  const { body: employee } = await (await signIn(url, person)).get('/employees/me')
  const { id, access_id: accessId, last_name: lastName } = employee
  return { accessId, lastName, traces: [employee.email, `"employee_id":${id}`] }
}

/** Every answer that the device keeps, of both interfaces, as one text. Some are kept only when people leave the app. */
async function readKeptAnswers(page: Page) {
  await leaveForMoment(page)
  // Spreading turns the storage into a plain object that can be handed from the page to the test.
  // Entries under ':fetchResponse' are compressed, and a search would miss the traces in them
  // unless they were inflated first.
  return Object.entries(await page.evaluate(() => ({ ...localStorage })))
    .map(([key, text]) => (key.endsWith(':fetchResponse') ? inflate(text) : text))
    .join()
}

journey('a member of staff acts as another person, and neither finds anything of the other', async walk => {
  const { page, platform } = walk
  await platform.setFeatures({ flags: { dev_mobile_mobx_cache: true } }) // both interfaces keep their answers
  const staff = await lookUp(platform, 'staff')
  const customer = await lookUp(platform, 'employee')
  const expectOnly = async (present: typeof staff, absent: typeof staff) => {
    await openSettings(page)
    await page.getByText(present.lastName).first().waitFor()
    let kept = ''
    // The traces of the person present must be found before those of the other are ruled out; an
    // empty store would otherwise pass. Both checks use the same reading, and the filter makes a
    // failure name what was left behind.
    await until(page, `the answers to ${present.lastName} are kept`, async () => {
      kept = await readKeptAnswers(page)
      return present.traces.every(trace => kept.includes(trace))
    })
    expect(absent.traces.filter(trace => kept.includes(trace))).toEqual([])
  }

  await walk.signIn('staff')
  await expectOnly(staff, customer)
  await openStaffTools(page)
  await page.getByLabel('Become Access ID').fill(String(customer.accessId))
  await button(page, 'Submit').click()

  // This heading belongs to the other person, so the switch is complete before the store is read.
  await page.getByRole('heading', { name: /Elías/ }).waitFor()
  await expectOnly(customer, staff)
  await openStaffTools(page)
  await button(page, 'End').click()

  await walk.signIn('staff')
  await expectOnly(staff, customer)
})

journey('an access that nobody has leaves the member of staff where they were', async walk => {
  const { page, platform } = walk
  platform.expectRefusal('/become')
  await walk.signIn('staff')
  await openStaffTools(page)
  await page.getByLabel('Become Access ID').fill('99')
  await button(page, 'Submit').click()
  await page.getByRole('alert').waitFor()
  // The first alert has to go, or it would be taken for the one that the second attempt must
  // raise.
  await page.getByRole('alert').waitFor({ state: 'detached' })

  const { accessId } = await lookUp(platform, 'employee')
  // This time the access exists, but the question about it fails. The reload then shows that the
  // session itself still belongs to the member of staff, not just the screen left standing.
  await platform.next({ path: `/accesses/${accessId}`, status: 500 })
  await page.getByLabel('Become Access ID').fill(String(accessId))
  await button(page, 'Submit').click()
  await page.getByRole('alert').waitFor()
  await page.reload()
  await page.getByRole('heading', { name: /Sofía/ }).waitFor()
})

journey(
  'the developer screens show the session without its secret, and switch features on for this phone',
  async walk => {
    const { page, platform } = walk
    await walk.signIn('staff')
    await openStaffTools(page)
    await page.getByText('"name":"_quorvelle_session_v2"').waitFor()
    const [request] = await platform.requests('GET /features')
    const shown = await page.evaluate(() => document.body.innerText)
    // The header holds pairs such as 'a=1; b=2'. Names must be on screen and values must not. The
    // length check keeps out an empty value, and a missing header fails here too. A value cut at a
    // further '=' still serves, since the whole cannot be shown without its beginning.
    for (const cookie of String(request?.headers['x-session-cookie']).split('; ')) {
      const [name = '', value = ''] = cookie.split('=')
      expect([shown.includes(name), value.length > 20, shown.includes(value)]).toEqual([true, true, false])
    }

    await button(page, 'Back').click()
    await button(page, 'Product tools').click()
    await button(page, 'Go to Feature Flags').click()
    const flag = page.getByRole('switch', { name: 'DEV_MOBILE_MOBX_CACHE' })
    await flag.click()
    await button(page, 'Reset').click()
    await button(page, 'Reset').waitFor({ state: 'detached' })
    await flag.click()
    await button(page, 'Reset').waitFor()
    // Listening starts before the press, because the load could otherwise be over before anyone
    // waits for it.
    const restart = page.waitForEvent('load')
    await button(page, 'Back').last().click()
    await restart
    await page.getByRole('tab', { name: 'Home', exact: true }).waitFor()
  },
)
