import { existsSync, statSync } from 'node:fs'
import { findChromium } from '~/e2e/harness/chromium'
import { run, runTool, type RunResult } from './run'

const isDebianAsRoot = () => existsSync('/etc/debian_version') && process.getuid?.() === 0

async function installWithoutWindows(): Promise<RunResult> {
  console.log('Installing chromium-headless-shell …')
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  const options = ['-o', 'Acquire::Retries=0', '-o', 'Acquire::http::Timeout=20', '--no-remove']
  const update = await run('apt-get', [...options, 'update'], { env })
  if (!update.ok) return update
  return run('apt-get', [...options, 'install', '-y', '--no-install-recommends', 'chromium-headless-shell'], {
    env,
  })
}

/** Gives nothing when a browser is there, else what the person has to do. */
export async function ensureChromium(): Promise<string | undefined> {
  const chosen = process.env.CHROMIUM_PATH
  if (chosen && !statSync(chosen, { throwIfNoEntry: false })?.isFile())
    return `CHROMIUM_PATH is "${chosen}", and there is no program of that name.`
  if (findChromium()) return undefined
  if (isDebianAsRoot()) {
    const { ok, output } = await installWithoutWindows()
    if (ok) return undefined
    console.log(output)
  }
  // Playwright's own. It tells by itself how far it is, and does nothing where that browser is there already.
  const { ok } = await runTool('playwright-core', ['install', 'chromium-headless-shell'], {
    stdio: 'inherit',
  })
  return ok
    ? undefined
    : 'This needs a browser: install Chrome or Chromium, or set CHROMIUM_PATH to the program file of one.'
}

/**
 * Replaces Debian's usual browser by the one without windows: the usual one opens pages of its own, which take a tenth of
 * each journey. If that can't be installed, the usual one is used.
 */
export async function preferLightChromium() {
  if (findChromium() === '/usr/bin/chromium' && isDebianAsRoot()) await installWithoutWindows()
}
