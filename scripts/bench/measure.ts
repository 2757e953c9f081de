import type { Browser, Page } from 'playwright-core'
import { PHONE } from '~/e2e/harness/chromium'
import { signIn } from '~/e2e/harness/signIn'

const SLOWDOWN = 4

export interface Opening {
  milliseconds: number
  scriptBytes: number
}

export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b)
  return sorted[Math.floor(sorted.length / 2)] ?? NaN
}

/** A phone that has never seen the app: no cache, no storage, a slow processor. */
async function withSlowPage<T>(browser: Browser, measure: (page: Page) => Promise<T>): Promise<T> {
  const context = await browser.newContext(PHONE)
  try {
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
    return await measure(page)
  } finally {
    await context.close()
  }
}

/** The time in the page's own clock at which something is drawn; asking from outside would add its own delay. */
async function drawnAt(page: Page, selector: string): Promise<number> {
  const time = await page.waitForFunction(
    wanted =>
      Array.from(document.querySelectorAll(wanted)).some(element => element.checkVisibility()) &&
      performance.now(),
    selector,
    { polling: 'raf' },
  )
  return Number(await time.jsonValue())
}

export const measureOpening = (browser: Browser, url: string, selector: string): Promise<Opening> =>
  withSlowPage(browser, async page => {
    await page.goto(url, { waitUntil: 'commit' })
    const milliseconds = await drawnAt(page, selector)
    const scriptBytes = await page.evaluate(
      until =>
        performance
          .getEntriesByType('resource')
          .filter(entry => entry instanceof PerformanceResourceTiming)
          .filter(({ name, responseEnd }) => /\.(js|bundle)(\?|$)/.test(name) && responseEnd <= until)
          .reduce((total, { encodedBodySize }) => total + encodedBodySize, 0),
      milliseconds,
    )
    return { milliseconds, scriptBytes }
  })

/** From the press on "Log in" until the tabs are there. */
export const measureSignIn = (browser: Browser, url: string): Promise<number> =>
  withSlowPage(browser, async page => {
    await page.goto(url)
    await page.getByLabel('Password', { exact: true }).waitFor()
    await page.evaluate(() =>
      document.addEventListener('click', () => performance.mark('pressed'), { capture: true }),
    )
    await signIn(page, 'employee@quorvelle.test')
    await page.getByTestId('TabNavigator').waitFor()
    const greetedAt = await drawnAt(page, 'body')
    const pressedAt = await page.evaluate(
      () => performance.getEntriesByName('pressed').at(-1)?.startTime ?? NaN,
    )
    return greetedAt - pressedAt
  })
