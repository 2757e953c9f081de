import type { Page } from 'playwright-core'
import type { JourneyOptions } from './index'

export const TODAY = '2026-05-20'

/** A Wednesday, nine o'clock in Madrid. Nobody is asked to allow notifications while they clock in. */
export const MORNING: JourneyOptions = {
  now: new Date(`${TODAY}T07:00:00Z`),
  device: { permissions: { camera: 'undetermined', location: 'undetermined', notifications: 'granted' } },
}

/** The clock-in widget as a person uses it. */
export const clockWidget = (page: Page) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }),
  press: (name: string) => page.getByRole('button', { name, exact: true }).click(),
  /** Waits for a message, and lets the time go by that it stays. */
  async told(text: string) {
    const message = page.getByRole('alert').getByText(text)
    await message.waitFor()
    await page.clock.fastForward(5000)
    await message.waitFor({ state: 'detached' })
  },
  /** Goes back from the sheet; that does nothing until the sheet has come to rest. */
  async leaveSheet() {
    const sheet = page.getByRole('dialog')
    while (await sheet.count()) {
      await page.keyboard.press('Escape')
      await page.waitForTimeout(50)
    }
  },
  /** Opens or closes the table of the day. */
  openDay: () => page.getByRole('button', { name: /\dh \d\dm/ }).click(),
})
