import type { Page } from 'playwright-core'
import { until } from './until'

/**
 * Stops the page's clock: what counts within a moment, such as the second of two taps, comes too late on a busy machine. The
 * clock has to be told a time that is yet to come, which may be over by then.
 */
export const pauseClock = (page: Page) =>
  until(page, 'the clock stands still', async () => {
    const soon = await page.evaluate(() => Date.now() + 1000)
    return page.clock.pauseAt(soon).then(
      () => true,
      () => false,
    )
  })

/** Lets a stopped clock go on in short steps until something is so, which may take the machine far longer. */
export const runClockUntil = (page: Page, what: string, isSo: () => Promise<boolean>) =>
  until(page, what, async () => {
    if (await isSo()) return true
    await page.clock.runFor(50)
    return false
  })
