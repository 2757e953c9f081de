import { existsSync } from 'node:fs'
import { chromium, type Browser } from 'playwright-core'

/** The phone that every picture and journey is seen on. */
export const PHONE = { viewport: { width: 412, height: 915 }, deviceScaleFactor: 2, hasTouch: true }

/** The first one has no window to draw, which spares a third of the work. */
const USUAL_PLACES = [
  '/usr/bin/chromium-headless-shell',
  '/usr/bin/chromium',
  '/usr/bin/chromium-browser',
  '/usr/bin/google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
]

/** Where the browser is, unless it has to be Playwright's own. `CHROMIUM_PATH` says it for unusual places. */
export const findChromium = () => process.env.CHROMIUM_PATH ?? USUAL_PLACES.find(path => existsSync(path))

export const launchChromium = (args: string[] = []): Promise<Browser> =>
  chromium.launch({
    executablePath: findChromium(),
    // Without a user namespace of its own (containers, root) Chromium's sandbox can't start.
    chromiumSandbox: false,
    args: ['--disable-dev-shm-usage', '--font-render-hinting=none', ...args],
  })
