/*
 * Clocks in and out and saves a timesheet entry while requests fail at random, then compares the
 * platform's record with what the screen says. `failAtRandom` takes a seed and counts its
 * failures. Both journeys check that count, since a run in which nothing failed would prove
 * nothing. Between attempts time is moved on, so that an old message is gone before the next one
 * is awaited.
 */
import type { Locator } from 'playwright-core'
import { journey } from './harness'
import { failAtRandom } from './harness/badLine'
import { clockWidget, MORNING } from './harness/clockWidget'
import { timesheetTab } from './harness/timesheet'

const SEEDS = [7, 2026]

/** The last one's, or it would pass for what the next press brings. */
const isGone = (message: Locator) => message.waitFor({ state: 'detached' })

// One journey for each seed, with the seed in its name, so that a failing run tells which one to
// repeat.
for (const seed of SEEDS) {
  journey(
    `clocking in and out over a line that fails at random moments (${seed}): nothing happens twice, and the button is right`,
    async walk => {
      const { page, platform } = walk
      const { button, pass, recordOf, sent } = clockWidget(walk)
      platform.expectRefusal('/attendance/shifts')
      await walk.signIn('buttons')
      await button('Clock in').waitFor()
      const line = await failAtRandom(page, /\/attendance\/shifts\/(clock_in|clock_out|open_shift)/, seed)

      const message = page.getByRole('alert').first()
      // Each of the eight presses has to end with a message and with a button to press. Which
      // button that is stays open, since a failed request may leave things as they were; hence the
      // `or`.
      for (let round = 0; round < 8; round++) {
        const next = button('Clock in').or(button('Clock out'))
        await next.click()
        await message.waitFor()
        await next.waitFor()
        await pass({ minutes: 7 })
        await isGone(message)
      }
      expect(line.failures).toBeGreaterThan(3)

      // `unroute` finds a route by its pattern, so this one has to stay the same as the one given
      // to `failAtRandom`.
      await page.unroute(/\/attendance\/shifts\/(clock_in|clock_out|open_shift)/)
      await pass({ minutes: 2 }) // it goes on asking
      const record = await recordOf('buttons')
      // An entry that ends in "now" is still running, so the button must offer "Clock out". An
      // empty record has no last entry and counts as not running.
      const isRunning = record.at(-1)?.endsWith('now') ?? false
      await button(isRunning ? 'Clock out' : 'Clock in').waitFor()
      expect(record.filter(entry => entry.endsWith('now')).length).toBeLessThanOrEqual(1)
      // Eight presses may lead to at most eight requests, both kinds together; a ninth would mean
      // that one press was sent twice.
      expect((await sent()).length + (await sent('clock_out')).length).toBeLessThanOrEqual(8)
    },
    MORNING,
  )
}

journey(
  'saving over a line that fails at random moments: the form stays until the entry is saved, and it is saved once',
  async walk => {
    const { page, platform } = walk
    const { button, recordOf } = clockWidget(walk)
    const { open, day } = timesheetTab(walk)
    platform.expectRefusal('/attendance/shifts')
    await walk.signIn('timesheet')
    await open()
    await day('Tue 19').click()
    await day('Shift 13:30 - 16:00').click()
    await page.getByLabel('Observations').fill('The oven was late')
    const line = await failAtRandom(page, /\/attendance\/shifts\/\d+/, 5)
    const save = button('Save changes')
    const isBack = day('Shift 13:30 - 16:00')
    const failure = page.getByRole('alert').first()
    // `isVisible` answers at once, so each turn ends by waiting until either the list or the save
    // button is there. If twelve attempts aren't enough, the wait after the loop fails.
    for (let attempts = 0; attempts < 12 && !(await isBack.isVisible()); attempts++) {
      await save.click()
      await isBack.or(failure).first().waitFor()
      await page.clock.fastForward(5000)
      await isGone(failure)
      await isBack.or(save).first().waitFor()
    }
    await isBack.waitFor()
    expect(line.failures).toBeGreaterThan(0)
    // The full list is compared: a second copy of the saved entry would be a fourth line.
    expect(await recordOf('timesheet', '2026-05-19')).toEqual([
      'work 08:00 13:00',
      'break 13:00 13:30',
      'work 13:30 16:00',
    ])
  },
  MORNING,
)
