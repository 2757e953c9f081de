import { mkdirSync } from 'node:fs'
import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core'
import type { DeviceState } from '@/platform/device/types'
import { findBarriers } from './barriers'
import { createSandbox, type Sandbox } from '~/sandbox'
import { launchChromium, PHONE } from './chromium'
import { watchConsole } from './consoleWatch'
import { prepareDevice, spareAnnouncements } from './device'
import { PlatformControl } from './platform'
import { watchPresses } from './pressWatch'
import { signIn } from './signIn'
import { moveDate, toTestDay } from './testDay'

/** What a journey works with: a fresh browser, and a platform of its file's own, back at its seeds. */
export interface Journey {
  page: Page
  platform: PlatformControl
  /** Opens the app, at its start or at a path. */
  open: (path?: string) => Promise<void>
  /** A second phone beside the first, with a page of its own. Nobody looks for complaints in its console. */
  openPhone: () => Promise<Page>
  /** Signs one of the sandbox's people in, from the sign-in form; opens the app first where that wasn't done. */
  signIn: (personKey: string) => Promise<void>
}

export interface JourneyOptions extends BrowserContextOptions {
  /** The time that app and platform start from; both clocks run on. Otherwise it is that of all tests. */
  now?: Date
  /** What is unusual about the phone from the start. */
  device?: Partial<DeviceState>
  /** The app tells people of what is new, one thing at each start. Otherwise it spares them. */
  hasAnnouncements?: boolean
  /**
   * The longest that it may take, in milliseconds; far more than it needs, also where eight walk side by side. One that is
   * cut off goes on while the next resets its platform, and then fails over something else.
   */
  takes?: number
}

const APP = 'dist/e2e'
const PICTURES = 'dist/journeys'

/** `SLOWDOWN=6` walks as on an old phone or a busy machine, and finds journeys that rely on speed. */
const SLOWDOWN = Number(process.env.SLOWDOWN ?? 1)

/** Notifications are allowed, or a sheet would come up in the middle of a journey and ask for that. */
const SETTLED: Partial<DeviceState> = {
  permissions: { camera: 'undetermined', location: 'undetermined', notifications: 'granted' },
}

let browser: Browser
let sandbox: Sandbox

// Every journey file has its own sandbox and its own browser, so that files can run side by side.
beforeAll(async () => {
  browser = await launchChromium()
  sandbox = await createSandbox({ port: 0, appFolder: APP, bundler: process.env.BUNDLER })
})

afterAll(async () => {
  await browser?.close()
  await sandbox?.close()
})

/** A test that does what a person does. It fails, too, when the page complains in its console. */
export function journey(
  name: string,
  walk: (journey: Journey) => Promise<void>,
  { now, device, hasAnnouncements = false, takes = 240_000, ...contextOptions }: JourneyOptions = {},
) {
  test(
    name,
    async () => {
      const platform = new PlatformControl(sandbox.url)
      await platform.reset(now)
      const contexts: BrowserContext[] = []
      const openPhone = async () => {
        const context = await browser.newContext({
          ...PHONE,
          baseURL: sandbox.url,
          locale: 'en-GB',
          timezoneId: 'Europe/Madrid',
          ...contextOptions,
        })
        contexts.push(context)
        await context.addInitScript(moveDate, toTestDay) // first, as a clock that a journey installs counts on from it
        await prepareDevice(context, { ...SETTLED, ...device })
        if (!hasAnnouncements) await spareAnnouncements(context)
        await watchPresses(context)
        const page = await context.newPage()
        page.setDefaultTimeout(30_000 * SLOWDOWN) // a busy machine may need half of it for one start
        if (SLOWDOWN > 1) {
          const devTools = await context.newCDPSession(page)
          await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
        }
        if (now) await page.clock.install({ time: now })
        return page
      }
      const page = await openPhone()
      const complaints = watchConsole(page, platform.provoked)

      const open = async (path = '/') => {
        await page.goto(path, { timeout: 60_000 })
      }
      try {
        await walk({
          page,
          platform,
          open,
          openPhone,
          signIn: async personKey => {
            const { email, password } = await platform.person(personKey)
            if (page.url() === 'about:blank') await open()
            await signIn(page, email, password)
          },
        })
        expect(complaints).toEqual([])
        if (!page.isClosed()) expect(await findBarriers(page)).toEqual([])
      } catch (error) {
        throw new Error(await describeFailure(name, page, complaints), { cause: error })
      } finally {
        await Promise.all(contexts.map(context => context.close()))
      }
    },
    takes * SLOWDOWN,
  )
}

async function describeFailure(name: string, page: Page, complaints: string[]) {
  const path = `${PICTURES}/${name.replace(/\W+/g, '-')}.png`
  mkdirSync(PICTURES, { recursive: true })
  await page.screenshot({ path }).catch(() => {}) // a page that crashed can't be drawn
  return [`failed at ${page.url()}, drawn in ${path}`, ...complaints].join('\n')
}
