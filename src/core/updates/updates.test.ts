/*
 * Runs the update checks with the store version, the over-the-air check and the debug switch set
 * by each test, against an app that starts out as 2.9.0. Storage is not mocked, so an update
 * intent is really written, read and deleted. Spies are created once and keep their results
 * between tests; only their recorded calls are cleared.
 */
import { log } from '@/core/analytics'
import * as config from '@/core/config'
import { getAppUpdateIntent, setAppUpdateIntent } from '@/core/storage'
import { appInfo } from '@/platform/appInfo'
import { linking } from '@/platform/linking'
import { storeVersion } from '@/platform/storeVersion'
import { updates } from '@/platform/updates'

import { checkNeedsUpdate, checkUpdateIntent, updateOTAOrRedirectToStore } from '.'

jest.mock('@/core/analytics', () => ({
  log: jest.fn(),
  logEvents: { forceUpdate: { success: 'updated', failure: 'not updated' } },
}))
// The rest of the configuration stays real. `env` returns undefined until `setDebug` has run, and
// reading `debug` from that would throw.
jest.mock('@/core/config', () => ({ ...jest.requireActual('@/core/config'), env: jest.fn() }))
jest.mock('@/platform/appInfo', () => ({ appInfo: { version: '2.9.0' } }))
jest.mock('@/platform/buildSettings', () => ({ buildSettings: { PLAY_STORE_URL: 'https://store.test/app' } }))

const setDebug = (debug: boolean) =>
  jest.mocked(config.env).mockReturnValue({ debug } as ReturnType<typeof config.env>)
const inStore = jest.spyOn(storeVersion, 'getLatest')
const overTheAir = jest.spyOn(updates, 'isUpdateAvailable')

beforeEach(() => {
  // Clears the calls but keeps the implementations, so the counts in the tests below start from
  // zero.
  jest.clearAllMocks()
  setDebug(false)
})

// 2.10.0 is newer than 2.9.0 by number, though not as text, and it wins over the scripts that are
// also available. A version of null is not valid and never counts as newer.
test.each([
  ['2.10.0', true, { needsUpdate: true, type: 'store', storeUrl: 'https://store.test/app' }],
  ['2.9.0', true, { needsUpdate: true, type: 'ota' }],
  [null, false, { needsUpdate: false }],
])('with %s in the store, and scripts over the air: %p', async (version, isAvailable, expected) => {
  inStore.mockResolvedValue(version)
  overTheAir.mockResolvedValue(isAvailable)
  expect(await checkNeedsUpdate()).toEqual(expected)
})

test('builds for practice ask nobody', async () => {
  setDebug(true)
  expect(await checkNeedsUpdate()).toEqual({ needsUpdate: false })
  expect([inStore, overTheAir].map(asked => asked.mock.calls.length)).toEqual([0, 0])
})

test('an update is loaded before the app starts again on it, if that is still awaited; the store has new builds', async () => {
  const done: string[] = []
  jest.spyOn(updates, 'download').mockImplementation(async () => void done.push('download'))
  jest.spyOn(updates, 'reload').mockImplementation(async () => void done.push('reload'))
  jest.spyOn(linking, 'open').mockImplementation(async address => Boolean(done.push(address)))
  overTheAir.mockResolvedValue(true)
  // `splice(0)` hands over the steps so far and empties the list, so each call shows only its own.
  const update = async (isAwaited: boolean) => {
    await updateOTAOrRedirectToStore(async () => isAwaited)
    return done.splice(0)
  }

  inStore.mockResolvedValue('2.9.0')
  expect(await update(true)).toEqual(['download', 'reload'])
  // The download still takes place when nobody waits any more; only the restart is left out.
  expect(await update(false)).toEqual(['download'])
  inStore.mockResolvedValue('3.0.0')
  expect(await update(true)).toEqual(['https://store.test/app'])
  expect(await update(false)).toEqual([])
})

test('who was sent to the store is looked at once, and has updated when the version is another one', async () => {
  await setAppUpdateIntent('optional')
  await checkUpdateIntent()
  expect(log).toHaveBeenLastCalledWith('not updated', { update_type: 'optional' })

  await setAppUpdateIntent('mandatory')
  // Changes the mocked object that the code under test reads too. Nothing sets it back, so a test
  // added after this one would start from 2.10.0.
  appInfo.version = '2.10.0'
  await checkUpdateIntent()
  expect(log).toHaveBeenLastCalledWith('updated', { update_type: 'mandatory' })
  expect(await getAppUpdateIntent()).toBeFalsy()
  // The intent is gone by now, so this call logs nothing and the count stays at two.
  await checkUpdateIntent()
  expect(log).toHaveBeenCalledTimes(2)
})
