import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'

const CLOCK_IN = '/attendance/shifts/clock_in'
const PROBLEM = 'There was a problem. Please check that your clock in was recorded correctly.'

journey(
  'a clock-in that was refused or lost is told, and the widget shows what the platform really has',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, recordOf } = clockWidget(walk)
    await walk.signIn('phone')
    for (const answer of [{ body: {} }, { body: { errors: ['Not now'] } }, { status: 500, body: {} }]) {
      await platform.next({ path: CLOCK_IN, ...answer })
      await press('Clock in')
      await told(PROBLEM)
      await button('Clock in').waitFor()
    }

    // A line that says nothing is given up.
    await platform.next({ path: CLOCK_IN, delay: 60_000 })
    await press('Clock in')
    await page.getByRole('progressbar').waitFor()
    await page.clock.fastForward(20_000)
    await told(PROBLEM)
    await button('Clock in').waitFor()
    expect(await recordOf('phone')).toEqual([])

    // The platform has it, but its answer was lost.
    await (await signIn(platform.url, 'phone')).post(CLOCK_IN, { now: `${TODAY}T09:01:00+02:00` })
    await platform.next({ path: CLOCK_IN, status: 504 })
    await press('Clock in')
    await told(PROBLEM)
    await button('Clock out').waitFor()
    expect(await recordOf('phone')).toEqual(['work 09:01 now'])
  },
  MORNING,
)

journey(
  'a clock-in that the platform writes down after its answer was given up shows all the same',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, recordOf } = clockWidget(walk)
    await walk.signIn('phone')
    await button('Clock in').waitFor()
    await platform.next({ path: CLOCK_IN, delay: 60_000 })
    await press('Clock in')
    await page.getByRole('progressbar').waitFor()
    await page.clock.fastForward(20_000)
    await told(PROBLEM)
    await button('Clock in').waitFor()

    await (await signIn(platform.url, 'phone')).post(CLOCK_IN, { now: `${TODAY}T09:00:00+02:00` })
    await page.clock.fastForward(60_000)
    await button('Clock out').waitFor()
    expect(await recordOf('phone')).toEqual(['work 09:00 now'])
  },
  MORNING,
)

journey(
  'a session that ends at the press is no success, and the next press is one',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, recordOf } = clockWidget(walk)
    await walk.signIn('phone')
    platform.expectRefusal('/')
    await platform.next({ path: CLOCK_IN, status: 401, body: { error: 'ended' } })
    await press('Clock in')
    await told(PROBLEM)
    await page.getByRole('button', { name: 'Log in', exact: true }).waitFor()
    expect(await recordOf('phone')).toEqual([])

    await walk.signIn('phone')
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await recordOf('phone')).toEqual(['work 09:00 now'])
  },
  MORNING,
)
