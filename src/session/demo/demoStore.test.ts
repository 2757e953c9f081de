/*
 * Switches the demo on and off and records the running and the stored flag at two moments: when
 * the session ends and when the app reloads. The sign-out has to see the old mode, since it ends
 * the session of that side, and the reload has to see the new one. Both replaced functions write
 * to one list, which thereby proves their order too.
 */
import { demoLog } from '@/core/analytics'
import { demoState, env } from '@/core/config'
import { DemoLogger } from '@/core/logging'
import {
  getAccessId,
  getDemoFlag,
  getDemoParams,
  getFromAsyncStorage,
  setAccessId,
  setDemoFlag,
  setDemoParams,
} from '@/core/storage'

import { demoStore } from '.'
import { performLogout } from '../authentication'

jest.mock('../authentication', () => ({ performLogout: jest.fn() }))
jest.mock('@/core/analytics', () => ({
  demoLog: jest.fn(async () => {}),
  logEvents: { demo: { success: 'Mobile demo success', finish: 'Mobile demo finish' } },
}))
jest.mock('@/platform/updates', () => ({ updates: { reload: jest.fn(async () => {}) } }))

const logout = jest.mocked(performLogout)
const reload = jest.requireMock('@/platform/updates').updates.reload
const reported = jest.spyOn(DemoLogger, 'trackError').mockImplementation(() => {})

/** What others see at the moment when the session ends and when the app starts again. */
const seen: [moment: string, isDemo: boolean, stored: boolean][] = []
/**
 * The running flag is read before the wait for the stored one, so it shows the very moment of the
 * call.
 */
const note = (moment: string) => async () => {
  seen.push([moment, demoState.enabled, await getDemoFlag()])
  return true
}

beforeEach(async () => {
  jest.clearAllMocks()
  seen.length = 0
  logout.mockImplementation(note('sign-out'))
  reload.mockImplementation(note('reload'))
  // init() takes the mode from storage, so the flag has to be stored as off before it runs.
  await setDemoFlag(false)
  await setDemoParams({})
  await demoStore().init()
})

const addresses = { apiEndpoint: 'https://demo.test/', frontendEndpoint: 'https://web.demo.test/' }

test('a demo begins after the person’s own session has ended, and lasts until it is ended', async () => {
  await setAccessId(7)
  await demoStore().enableDemo(addresses)
  expect(seen).toEqual([
    ['sign-out', false, false],
    ['reload', true, true],
  ])
  expect(env()).toMatchObject({ environment: 'demo', ...addresses })
  // Storage follows the mode: the 7 from outside is out of reach in the demo, and is found again
  // once the demo has ended.
  expect(await getAccessId()).toBeUndefined()

  seen.length = 0
  await demoStore().disableDemo({ source: 'button' })
  expect(seen).toEqual([
    ['sign-out', true, true],
    ['reload', false, false],
  ])
  expect(demoLog).toHaveBeenCalledWith('Mobile demo finish', { source: 'button' })
  expect(await getDemoParams()).toEqual({})
  expect(await getAccessId()).toBe(7)
})

test('the next start finds the demo with its parameters', async () => {
  await setDemoFlag(true)
  await setDemoParams(addresses)
  await demoStore().init()
  expect(demoStore().enabled).toBe(true)
  expect(demoStore().demoParams).toEqual(addresses)
  expect(demoLog).toHaveBeenCalledWith('Mobile demo success')
})

test('a sign-out that fails keeps things as they were, but the app starts again all the same', async () => {
  logout.mockRejectedValueOnce(new Error('locked'))
  await demoStore().enableDemo(addresses)
  // The rejection skips the storing of the flag, so both are false; the parameters are stored
  // after the catch and are there nevertheless.
  expect(seen).toEqual([['reload', false, false]])
  expect(await getDemoParams()).toEqual(addresses)

  await setDemoFlag(true)
  await demoStore().init()
  seen.length = 0
  logout.mockRejectedValueOnce(new Error('locked'))
  await demoStore().disableDemo()
  // The running flag is switched off after the catch, while the stored one keeps its true because
  // that step was skipped.
  expect(seen).toEqual([['reload', false, true]]) // so the app comes back in demo mode
  expect(reported.mock.calls.map(([, options]) => options?.hint)).toEqual([
    'Error setting (enabling) demo flag on storage',
    'Error setting (disabling) demo flag on storage',
  ])
})

test('the banner shows until somebody hides it, also after a restart', async () => {
  expect(demoStore().demoBannerVisible).toBe(true)
  demoStore().setDemoBannerVisibility(false)
  // This repeats what the constructor does at a start. Only the text "false" hides the banner, so
  // with nothing stored it shows.
  await demoStore().getBannerVisibility()
  expect(demoStore().demoBannerVisible).toBe(false)
  expect(await getFromAsyncStorage('demoBannerVisibility')).toBe('false')
})
