import type { Browser, Page } from 'playwright-core'
import { PHONE } from '~/e2e/harness/chromium'
import { prepareDevice } from '~/e2e/harness/device'
import { openFromMore } from '~/e2e/harness/sheets'
import { signIn } from '~/e2e/harness/signIn'
import { countSteps } from '~/e2e/harness/steps'
import type { Sandbox } from '~/sandbox'
import { people } from '~/sandbox/domains/people/state'

const SLOWDOWN = 4
/** A list that doesn't end by then shows in what it has asked for. */
const MOST_TURNS = 600

export interface Opening {
  milliseconds: number
  scriptBytes: number
}

export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b)
  return sorted[Math.floor(sorted.length / 2)] ?? NaN
}

/** Between these lies half of the values. */
export function middleHalf(values: number[]): [number, number] {
  const sorted = [...values].sort((a, b) => a - b)
  const at = (part: number) => sorted[Math.round((sorted.length - 1) * part)] ?? NaN
  return [at(0.25), at(0.75)]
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

/** How many of the modules that a page was sent have run by the time something is drawn. */
export async function countModules(browser: Browser, url: string, selector: string) {
  const page = await browser.newPage()
  // Functions stay without a name here: the page doesn't know the helper by which tsx would keep it.
  await page.addInitScript(() => {
    type Define = (factory: (...needed: unknown[]) => unknown, ...rest: unknown[]) => void
    let define: Define | undefined
    const modules = { sent: 0, run: 0 }
    Object.assign(window, { countedModules: modules })
    // The bundler's own name for what takes a module.
    Object.defineProperty(window, '__d', {
      set(value: Define) {
        define = value
      },
      get(): Define {
        return (factory, ...rest) => {
          modules.sent += 1
          define?.(
            (...needed) => {
              modules.run += 1
              return factory(...needed)
            },
            ...rest,
          )
        }
      },
    })
  })
  await page.goto(url)
  await page.locator(selector).first().waitFor()
  const modules = await page.evaluate(() => {
    const { sent, run }: { sent: number; run: number } = Reflect.get(window, 'countedModules')
    return { sent, run }
  })
  await page.close()
  return modules
}

/** The answers that somebody waits for, one after another, until "Clock in" is there. */
export async function countAnswers(browser: Browser, url: string) {
  const page = await browser.newPage(PHONE)
  const goal = page.getByRole('button', { name: 'Clock in', exact: true })
  const open = () => page.goto(url)
  await open()
  await page.getByLabel('Password', { exact: true }).waitFor()
  const count = async (begin: () => Promise<unknown>, connections?: number) =>
    (await countSteps(page, { begin, goal, connections })).length
  const answers = {
    afterLogIn: await count(() => signIn(page, 'phone@quorvelle.test')),
    opened: await count(open),
    openedWithSix: await count(open, 6),
  }
  await page.close()
  return answers
}

/** Which part of its frames a page loses while somebody scrolls through it. */
async function countLostFrames(page: Page): Promise<number> {
  await page.mouse.move(200, 500)
  const lost = page.evaluate(async () => {
    const [seconds, framesPerSecond] = [3, 60]
    const end = performance.now() + seconds * 1000
    let drawn = 0
    while (performance.now() < end) {
      await new Promise(requestAnimationFrame)
      drawn += 1
    }
    return Math.max(0, 1 - drawn / (seconds * framesPerSecond))
  })
  for (let turn = 0; turn < 30; turn += 1) {
    await page.mouse.wheel(0, 300)
    await page.waitForTimeout(80)
  }
  return lost
}

/**
 * How often a page lays itself out while a list moves on by 100 steps. Once a step is what new rows take; more tells of
 * rows that are drawn again. A busy machine costs frames, and changes nothing here.
 */
async function countLayouts(page: Page): Promise<number> {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Performance.enable')
  const read = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'LayoutCount')?.value ?? NaN
  }
  const before = await read()
  await page.evaluate(async () => {
    const list = Array.from(document.querySelectorAll('*')).findLast(
      element => element.scrollTop > 0 && element.checkVisibility(),
    )
    if (!list) throw new Error('Nothing has been scrolled')
    for (let step = 0; step < 100; step += 1) {
      list.scrollTop += 60
      await new Promise(requestAnimationFrame)
    }
  })
  return (await read()) - before
}

export interface Scrolling {
  lostFrames: number
  layouts: number
}

const scroll = async (page: Page): Promise<Scrolling> => ({
  lostFrames: await countLostFrames(page),
  layouts: await countLayouts(page),
})

/** Scrolls a list of a thousand people that is there from the start. */
export const measureScrolling = (browser: Browser, url: string): Promise<Scrolling> =>
  withSlowPage(browser, async page => {
    await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
    await page.goto(`${url}/?story=Long%20lists/A%20thousand%20people&frame=off`)
    await page.getByText('Ada Lovelace 1', { exact: true }).waitFor()
    return scroll(page)
  })

/** The directory of a company with a thousand people, which comes page by page. */
async function openDirectory(page: Page, { url, platform }: Sandbox) {
  people(platform).hireUntil(1000)
  await prepareDevice(page.context(), {
    permissions: { camera: 'undetermined', location: 'undetermined', notifications: 'granted' },
  })
  await page.addInitScript(() => (window.__launchArguments = { announcements: 'false' }))
  await page.goto(url)
  await signIn(page, 'employee@quorvelle.test')
  await openFromMore(page, 'People')
  await page.getByText('Ai Ō', { exact: true }).first().waitFor()
}

export const measureDirectory = (browser: Browser, sandbox: Sandbox): Promise<Scrolling> =>
  withSlowPage(browser, async page => {
    await openDirectory(page, sandbox)
    return scroll(page)
  })

/** Scrolls the directory to its end: how often was a page asked for, and how many are there? */
export const countPages = (browser: Browser, sandbox: Sandbox) =>
  withSlowPage(browser, async page => {
    const pages: number[] = []
    page.on('request', request => {
      const asked = request.postData() ?? ''
      if (asked.includes('"ListEmployees"')) pages.push(JSON.parse(asked).variables.page)
    })
    await openDirectory(page, sandbox)
    await page.mouse.move(200, 500)
    const last = page.getByText(/^Zoë /).first()
    for (let turn = 0; turn < MOST_TURNS && !(await last.isVisible()); turn += 1) {
      await page.mouse.wheel(0, 5000)
      await page.waitForTimeout(200)
    }
    return { asked: pages.length, pages: new Set(pages).size }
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
