import { signIn } from '~/sandbox/testClient'
import type { Journey } from './index'
import { openFromMore } from './sheets'

interface Entry {
  date: string
  clock_in: string
  clock_out: string | null
  minutes: number
  workable: boolean
  source: string
  location_type: string | null
  workplace_id: number | null
}

/** What the platform has written down for somebody on a day, asked without the app. */
export async function readTimesheet(platformUrl: string, person: string, date: string): Promise<Entry[]> {
  const client = await signIn(platformUrl, person)
  return (await client.get(`/attendance/shifts?date=${date}`)).body
}

/** The clock-in tab as a person reads it. */
export const timesheetTab = ({ page }: Journey) => ({
  /** Not everybody has it among the tabs. */
  async open() {
    const tab = page.getByRole('tab', { name: 'Clock in' })
    await page.getByRole('tab', { name: 'More' }).waitFor()
    if (await tab.isVisible()) await tab.click()
    else await openFromMore(page, 'Clock in')
    await page.getByRole('button', { name: MONTH }).waitFor() // home has a "Today" as well
  },
  async choose(month: string) {
    await page.getByRole('button', { name: MONTH }).click()
    await page.getByRole('dialog').getByText(month, { exact: true }).click()
    await page.getByRole('dialog').waitFor({ state: 'detached' })
  },
  /** The line of a day, as "Fri 10". What is wrong with the day stands before that. */
  day: (name: string | RegExp) => page.getByRole('button', { name }),
  back: () => page.getByRole('button', { name: 'Back' }).click(),
})

const MONTH = /^(January|February|March|April|May|June|July|August|September|October|November|December)$/
