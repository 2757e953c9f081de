/*
 * Tests when the app counts as changed and has to be bundled again. Real files in a temporary
 * folder, given old dates, show which changes newestChange notices. For the settings the bundler
 * is replaced by a stub, and what counts is whether buildApp calls it.
 */
import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { newestChange } from './appBuild'

const folder = mkdtempSync(join(tmpdir(), 'quorvelle-build-'))
afterAll(() => rmSync(folder, { recursive: true }))
afterEach(() => {
  jest.restoreAllMocks()
  jest.useRealTimers()
})

test('a saved file deep down and a removed one both count as a change', () => {
  const inner = join(folder, 'screens/home')
  mkdirSync(inner, { recursive: true })
  const [kept, removed] = [join(inner, 'Home.tsx'), join(inner, 'Old.tsx')]
  writeFileSync(kept, '')
  writeFileSync(removed, '')
  // utimesSync takes seconds and newestChange gives milliseconds, so 1000 becomes 1_000_000.
  const makeOld = () => {
    for (const path of [kept, removed, inner, join(folder, 'screens'), folder]) utimesSync(path, 1000, 1000)
  }

  makeOld()
  expect(newestChange([folder, join(folder, 'not there')])).toBe(1_000_000)

  writeFileSync(kept, 'changed')
  expect(newestChange([folder])).toBeGreaterThan(1_000_000)

  makeOld()
  rmSync(removed)
  expect(newestChange([folder])).toBeGreaterThan(1_000_000)
})

test('the app is bundled anew for other settings, and not because Jest asks for it', async () => {
  jest.useFakeTimers({ now: Date.UTC(2037, 0) }) // later than the last change of any source
  const build = { environment: 'e2e', platform: 'android', folder: join(folder, 'app') } as const
  /** Whether a command with these settings has it bundled. */
  const isBundledFor = async (given: Record<string, string>) => {
    jest.replaceProperty(process, 'env', { NODE_ENV: 'test', ...given })
    jest.resetModules() // the settings are read once
    // Imported after the reset, so each call spies on a fresh module and its count starts at zero.
    // The stub makes the folder, since buildApp writes its stamp there.
    const runTool = jest.spyOn(await import('./run'), 'runTool').mockImplementation(async () => {
      mkdirSync(build.folder, { recursive: true })
      return { ok: true, output: '' }
    })
    await (await import('./appBuild')).buildApp(build)
    return runTool.mock.calls.length > 0
  }

  expect(await isBundledFor({})).toBe(true)
  expect(await isBundledFor({ APP_ENV: 'e2e' })).toBe(false)
  expect(await isBundledFor({ CHAT_URL: 'https://chat.test' })).toBe(true)
  // The stamp holds just the settings of the last build, so returning to {} bundles again.
  expect(await isBundledFor({})).toBe(true)
})
