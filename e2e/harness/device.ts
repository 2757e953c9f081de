import type { BrowserContext, Page } from 'playwright-core'
import type { DeviceState } from '@/platform/device/types'

const NONE = 'The page has no window.__device: is it open, and a dev or e2e build?'

/** Changes the phone that the browser pretends to be, while the app runs. */
export async function setDevice(page: Page, change: Partial<DeviceState>) {
  const isDone = await page.evaluate(wanted => {
    window.__device?.set(wanted)
    return window.__device !== undefined
  }, change)
  if (!isDone) throw new Error(NONE)
}

/** Taps a notification that leads to a path of the app. Each is opened once: give a later one another query. */
export const tapNotification = (page: Page, url: string) =>
  page.evaluate(
    address => window.__device?.tapNotification({ identifier: address, data: { url: address } }),
    url,
  )

/** What that phone holds now: its notifications, permissions and so on. */
export async function readDevice(page: Page): Promise<DeviceState> {
  const state = await page.evaluate(() => window.__device?.state)
  if (!state) throw new Error(NONE)
  return state
}

/** Prepares the phone before the app first runs. What the app has stored since then wins, as after any restart. */
export const prepareDevice = (context: BrowserContext, device: Partial<DeviceState>) =>
  context.addInitScript(prepared => {
    if (window.origin !== 'null') localStorage.device ??= prepared // somebody else's page has no storage
  }, JSON.stringify(device))

/** Keeps the news from lying over the app, which has a new one for every phone that it hasn't seen yet. */
export const spareAnnouncements = (browser: BrowserContext | Page) =>
  browser.addInitScript(() => (window.__launchArguments = { announcements: 'false' }))

/** Puts another app in front for a moment, as people do all day. The app saves what it knows then. */
export async function leaveForMoment(page: Page) {
  await setDevice(page, { isForeground: false })
  await setDevice(page, { isForeground: true })
}
