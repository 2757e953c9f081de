/*
 * Puts the clock widget through refused, lost and late answers, an ended session and a browser
 * that stores nothing, and compares what people are told with what the platform has recorded. The
 * trouble is set up before the press or the sign-in that is to meet it, because it applies to
 * requests that come afterwards. Time is moved by hand through `page.clock` or `pass`, so a minute
 * of waiting costs no real minute. The message and the button show the widget's view, while
 * `recordOf` gives the platform's, and a journey that checks both proves that they agree.
 */
import { signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { clockWidget, MORNING, TODAY } from './harness/clockWidget'
import { setDevice } from './harness/device'

const CLOCK_IN = '/attendance/shifts/clock_in'
const PROBLEM = 'There was a problem. Please check that your clock in was recorded correctly.'

journey(
  'a clock-in that was refused or lost is told, and the widget shows what the platform really has',
  async walk => {
    const { page, platform } = walk
    const { press, told, button, recordOf } = clockWidget(walk)
    await walk.signIn('phone')
    // Three shapes of failure have to end in the same message: an answer without content, one that
    // carries errors though no failing status is set, and a plain 500. A widget that looked at the
    // status alone would miss the first two.
    for (const answer of [{ body: {} }, { body: { errors: ['Not now'] } }, { status: 500, body: {} }]) {
      await platform.next({ path: CLOCK_IN, ...answer })
      await press('Clock in')
      await told(PROBLEM)
      // The button has to be back before the next turn of the loop can press it.
      await button('Clock in').waitFor()
    }

    // A line that says nothing is given up while the phone is in a pocket, and people hear of it when they look again.
    await platform.next({ path: CLOCK_IN, delay: 60_000 })
    await press('Clock in')
    await page.getByRole('progressbar').waitFor()
    // The phone is put away before time passes. The button returns while it is in the background,
    // but the message is looked for after the return to the foreground, where somebody can see it.
    await setDevice(page, { isForeground: false })
    await page.clock.fastForward(20_000)
    await button('Clock in').waitFor()
    await page.clock.fastForward(11_000)
    await setDevice(page, { isForeground: true })
    await told(PROBLEM)
    expect(await recordOf('phone')).toEqual([])
  },
  MORNING,
)

journey(
  'a day of which every answer is lost is written down once, and people hear that it was',
  async walk => {
    const { platform } = walk
    const { press, told, pass, recordOf } = clockWidget(walk)
    await walk.signIn('breaks')
    for (const [name, action, success] of [
      ['Clock in', 'clock_in', 'You clocked in successfully'],
      ['Break', 'break_start', 'Break started successfully'],
      ['Resume', 'break_end', 'Break ended successfully'],
      ['Clock out', 'clock_out', 'You clocked out successfully'],
    ] as const) {
      // The platform carries out the request and just its answer goes missing. Success must still
      // be told, and a repeated request must not leave a second entry in the record.
      await platform.loseAnswer(`POST /attendance/shifts/${action}`)
      await press(name)
      await told(success)
      // An hour between the presses gives each its own time: 09:00, 10:00, 11:00 and 12:00.
      await pass({ hours: 1 })
    }
    // Four presses make three entries, as the break closes the first stretch of work and the
    // resuming opens the second. A doubled request would show here as an extra entry.
    expect(await recordOf('breaks')).toEqual(['work 09:00 10:00', 'break 10:00 11:00', 'work 11:00 12:00'])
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

    // A second client writes the shift down directly, in place of the late request, at the time at
    // which the record is expected to begin.
    await (await signIn(platform.url, 'phone')).post(CLOCK_IN, { now: `${TODAY}T09:00:00+02:00` })
    // Nobody presses anything in this minute, so the widget has to find the shift by asking again
    // on its own.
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

    // The 401 was meant for one request and is used up, so the same press succeeds after the new
    // login.
    await walk.signIn('phone')
    await press('Clock in')
    await told('You clocked in successfully')
    await button('Clock out').waitFor()
    expect(await recordOf('phone')).toEqual(['work 09:00 now'])
  },
  MORNING,
)

journey(
  'on a full phone people clock in, take a break and go on like everybody else',
  async walk => {
    const { page } = walk
    const { press, told, button, pass, recordOf } = clockWidget(walk)
    // An init script runs before the page's own scripts at every load, so storing fails again
    // after the reload below. Replacing the method on the prototype covers both localStorage and
    // sessionStorage.
    await page.addInitScript(() => {
      Storage.prototype.setItem = () => {
        throw new DOMException('There is no room left', 'QuotaExceededError')
      }
    })
    await walk.signIn('breaks')
    await press('Clock in')
    await told('You clocked in successfully')
    await pass({ hours: 4 })
    await press('Break')
    await told('Break started successfully')
    await pass({ minutes: 20 })
    // Neither of these storages can carry the break over the reload, yet "Resume" has to be
    // offered. Clocking in at 09:00, four hours of work and 20 minutes of break give the 13:00 and
    // 13:20 in the record.
    await page.reload()
    await press('Resume')
    await told('Break ended successfully')
    await button('Clock out').waitFor()
    expect(await recordOf('breaks')).toEqual(['work 09:00 13:00', 'break 13:00 13:20', 'work 13:20 now'])
  },
  MORNING,
)

journey(
  'what the widget could not read comes by itself, and a platform in trouble is asked ever more rarely',
  async walk => {
    const { page, platform } = walk
    const { button } = clockWidget(walk)
    const openShift = '/attendance/shifts/open_shift'
    platform.expectRefusal(openShift)
    await platform.next({ path: openShift, status: 500, times: 1000 })
    await platform.next({ operation: 'ListEmployeesLocations', status: 429, times: 1000 })
    await walk.signIn('workplaces')
    await button('Clock in').waitFor()
    // Sixty steps of two seconds make two minutes. Small steps leave room for answers to arrive in
    // between and set the next timer, which one long jump would not.
    for (let seconds = 0; seconds < 120; seconds += 2) await page.clock.runFor(2000)
    // Fewer than 20 requests in two minutes rules out a steady rhythm: asking every five seconds
    // would make about 24.
    for (const question of [`GET ${openShift}`, 'ListEmployeesLocations'])
      expect((await platform.requests(question)).length).toBeLessThan(20)

    await platform.clearNext()
    await page.clock.runFor(60_000)
    await page.getByRole('button', { name: 'Work location Madrid' }).waitFor()
  },
  MORNING,
)

journey(
  'whoever is at work finds "Clock out", though the platform refuses at first to say what they do',
  async walk => {
    const { page, platform } = walk
    const { button } = clockWidget(walk)
    // The shift is opened by another client before the phone signs in, so the widget starts with
    // somebody who is already at work.
    await (await signIn(platform.url, 'phone')).post(CLOCK_IN, { now: `${TODAY}T09:00:00+02:00` })
    await platform.next({ path: '/attendance/shifts/open_shift', status: 403, times: 1000 })
    await walk.signIn('phone')
    // While the open shift is refused, the widget offers "Clock in". That must give way by itself
    // once the platform answers again.
    await button('Clock in').waitFor()
    await platform.clearNext()
    await page.clock.runFor(60_000)
    await button('Clock out').waitFor()
  },
  MORNING,
)

journey(
  'whoever clocks in at a desk finds "Clock out" on the phone, though something else stays lost',
  async walk => {
    const { page, platform } = walk
    const { button } = clockWidget(walk)
    // This failure is not cleared in the journey. The shift from the desk has to show although the
    // other question keeps failing.
    await platform.next({ operation: 'GetFeatureAvailabilities', status: 500, times: 1000 })
    await walk.signIn('desktop')
    await button('Try again').waitFor()
    await (await signIn(platform.url, 'desktop')).post(CLOCK_IN, { now: `${TODAY}T09:00:00+02:00` })
    await page.clock.runFor(60_000)
    await button('Clock out').waitFor()
  },
  MORNING,
)
