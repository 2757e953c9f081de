import { existsSync, statSync } from 'node:fs'
import { findChromium } from '~/e2e/harness/chromium'
import { run } from './run'

const isDebianAsRoot = () => existsSync('/etc/debian_version') && process.getuid?.() === 0

/** Gives nothing when it has worked, else what went wrong. */
async function installWithoutWindows(): Promise<string | undefined> {
  console.log('Installing chromium-headless-shell …')
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  const options = ['-o', 'Acquire::Retries=0', '-o', 'Acquire::http::Timeout=20', '--no-remove']
  for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium-headless-shell']]) {
    const { ok, output } = await run('apt-get', [...options, ...args], { env })
    if (!ok) return output
  }
  return undefined
}

/** Gives nothing when a browser is there, else what the person has to do. */
export async function ensureChromium(): Promise<string | undefined> {
  const chosen = process.env.CHROMIUM_PATH
  if (chosen && !statSync(chosen, { throwIfNoEntry: false })?.isFile())
    return `CHROMIUM_PATH is "${chosen}", and there is no program of that name.`
  if (findChromium()) return undefined
  const advice =
    'This needs Chromium: install the package `chromium`, or set CHROMIUM_PATH to the program file of a Chromium or Chrome.'
  if (!isDebianAsRoot()) return advice
  const problem = await installWithoutWindows()
  if (problem) return `${problem}\n\n${advice}`
  return findChromium() ? undefined : advice
}

/**
 * Debian's browser with windows loads pages of its own into each: a tenth of what a journey costs. Where the one without
 * can't be had, it does as well.
 */
export async function preferLightChromium() {
  if (findChromium() === '/usr/bin/chromium' && isDebianAsRoot()) await installWithoutWindows()
}
