import type { Journey, JourneyOptions } from './index'
import { leaveSheets } from './sheets'
import { readTimesheet } from './timesheet'

export const TODAY = '2026-05-20'

/** A Wednesday, nine o'clock in Madrid. */
export const MORNING: JourneyOptions = { now: new Date(`${TODAY}T07:00:00Z`) }

/** The clock-in widget as a person uses it, and what the platform knows of that. */
export const clockWidget = ({ page, platform }: Journey) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }),
  press: (name: string) => page.getByRole('button', { name, exact: true }).click(),
  /** Waits for a message, and lets the time go by that it stays: the next one may say the same. */
  async told(text: string) {
    const message = page.getByRole('alert').getByText(text)
    await message.waitFor()
    await page.clock.fastForward(4000)
    await page.clock.fastForward(500) // it fades
    await message.waitFor({ state: 'detached' })
  },
  /** Opens or closes the table of the day. */
  openDay: () => page.getByRole('button', { name: /\dh \d\dm/ }).click(),
  leaveSheet: () => leaveSheets(page),
  /**
   * Lets time go by for the phone and for the platform, to the first half of a minute: the seconds that a busy machine takes
   * would become minutes of work.
   */
  async pass({ hours = 0, minutes = 0 }) {
    const now = await page.evaluate(() => Date.now())
    const time = (hours * 60 + minutes) * 60_000 - Math.max(0, (now % 60_000) - 30_000)
    await platform.setClock(new Date(now + time))
    await page.clock.fastForward(time)
  },
  /** The bodies of the requests to clock in. */
  sent: async (action = 'clock_in') =>
    (await platform.requests(`POST /attendance/shifts/${action}`)).map(({ body }) => body),
  /** A day as the platform has it, such as "work 09:00 now". */
  recordOf: async (person: string, date = TODAY) =>
    (await readTimesheet(platform.url, person, date)).map(({ clock_in, clock_out, workable }) =>
      [workable ? 'work' : 'break', clock_in, clock_out ?? 'now'].join(' '),
    ),
})
