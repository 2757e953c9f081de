import { existsSync, statSync } from 'node:fs'
import { findChromium } from '~/e2e/harness/chromium'
import { run } from './run'

/** Gives nothing when a browser is there, else what the person has to do. */
export async function ensureChromium(): Promise<string | undefined> {
  const chosen = process.env.CHROMIUM_PATH
  if (chosen && !statSync(chosen, { throwIfNoEntry: false })?.isFile())
    return `CHROMIUM_PATH is "${chosen}", and there is no program of that name.`
  if (findChromium()) return undefined
  const advice =
    'This needs Chromium: install the package `chromium`, or set CHROMIUM_PATH to the program file of a Chromium or Chrome.'
  const isDebianAsRoot = existsSync('/etc/debian_version') && process.getuid?.() === 0
  if (!isDebianAsRoot) return advice
  console.log('Installing chromium …')
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium-headless-shell']]) {
    const { ok, output } = await run('apt-get', args, { env })
    if (!ok) return `${output}\n\n${advice}`
  }
  return findChromium() ? undefined : advice
}
