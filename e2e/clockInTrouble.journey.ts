import { journey, type Journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { readTimesheet } from './harness/timesheet'
import { signIn } from '~/sandbox/testClient'

const CLOCK_IN = '/attendance/shifts/clock_in'
const PROBLEM = 'There was a problem. Please check that your clock in was recorded correctly.'

const countEntries = async ({ platform }: Journey) =>
  (await readTimesheet(platform.url, 'phone', TODAY)).length

/** Whatever went wrong: nothing was recorded, so the button is there again, and now it works. */
async function clockInAfterAll(walk: Journey) {
  const { press, told, button } = clockWidget(walk.page)
  await button('Clock in').waitFor()
  expect(await countEntries(walk)).toBe(0)
  await press('Clock in')
  await told('You clocked in successfully')
  await button('Clock out').waitFor()
  expect(await countEntries(walk)).toBe(1)
}

journey(
  'an answer without anything in it is a refusal, and so is one that names errors',
  async walk => {
    const { press, told, button } = clockWidget(walk.page)
    await walk.signIn('phone')
    for (const answer of [{ body: {} }, { body: { errors: ['Not now'] } }, { status: 500, body: {} }]) {
      await walk.platform.next({ path: CLOCK_IN, ...answer })
      await press('Clock in')
      await told(PROBLEM)
      await button('Clock in').waitFor()
    }
    await clockInAfterAll(walk)
  },
  MORNING,
)

journey(
  'a line that says nothing is given up, and the widget tells what the platform really has',
  async walk => {
    const { page, platform } = walk
    const { press, told, button } = clockWidget(page)
    await walk.signIn('phone')
    await platform.next({ path: CLOCK_IN, delay: 60_000 })
    await press('Clock in')
    await page.getByRole('progressbar').waitFor()
    await page.clock.fastForward(20_000)
    await told(PROBLEM)
    await button('Clock in').waitFor()

    // The other way round: the platform has it, but its answer was lost.
    await (await signIn(platform.url, 'phone')).post(CLOCK_IN, { now: `${TODAY}T09:01:00+02:00` })
    await platform.next({ path: CLOCK_IN, status: 504 })
    await press('Clock in')
    await told(PROBLEM)
    await button('Clock out').waitFor()
    expect(await countEntries(walk)).toBe(1)
  },
  MORNING,
)

journey(
  'a session that ends at the press is no success',
  async walk => {
    const { page, platform } = walk
    const { press, told } = clockWidget(page)
    await walk.signIn('phone')
    platform.expectRefusal('/')
    await platform.next({ path: CLOCK_IN, status: 401, body: { error: 'ended' } })
    await press('Clock in')
    await told(PROBLEM)
    await page.getByRole('button', { name: 'Log in', exact: true }).waitFor()
    await walk.signIn('phone')
    await clockInAfterAll(walk)
  },
  MORNING,
)

journey(
  'two quick presses send one action',
  async walk => {
    const { page, platform } = walk
    const { told, button } = clockWidget(page)
    await walk.signIn('phone')
    await platform.next({ path: CLOCK_IN, delay: 500 })
    await button('Clock in').dblclick()
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await platform.requests(`POST ${CLOCK_IN}`)).toHaveLength(1)
  },
  MORNING,
)
