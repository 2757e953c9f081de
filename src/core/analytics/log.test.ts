/*
 * Exercises the recording of events with the analytics calls, the console and the current route
 * replaced by spies, so that the tests can read what would have been sent. Before each test the
 * recorded calls are cleared, the route goes back to Inbox and demo mode gets a key.
 */
import { demoState } from '@/core/config'
import { navigationRef } from '@/core/navigation'
import { getInteractions } from '@/core/storage'
import { analytics } from '@/platform/analytics'

import { demoLog, log, logPushNotification } from '.'

/**
 * Has to give a promise, since `send` hangs a `catch` on what `track` returns. Clearing the mocks
 * empties their calls but keeps this answer.
 */
const track = jest.spyOn(analytics, 'track').mockResolvedValue()
const setOptOut = jest.spyOn(analytics, 'setOptOut').mockImplementation(() => {})
const write = jest.spyOn(console, 'log').mockImplementation(() => {})
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
const showScreen = (name: 'Home' | 'Inbox') =>
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: name, name })

beforeEach(() => {
  jest.clearAllMocks()
  showScreen('Inbox')
  demoState.enabled = true
  demoState.demoParams = { amplitudeApiKey: 'key' }
})

test('events from the home screen tell where they came from, others go as they are', () => {
  log('Opened', { a: 1 })
  log('Opened')
  showScreen('Home')
  log('Opened', { a: 1 })
  log('Opened')
  expect(track.mock.calls).toEqual([
    ['Opened', { a: 1 }],
    ['Opened', undefined],
    ['Opened', { a: 1, source: 'Home' }],
    ['Opened', { source: 'Home' }],
  ])
})

test('without a key nothing is sent, but the interaction counts', async () => {
  demoState.demoParams = { amplitudeApiKey: '' }
  const before = await getInteractions()
  expect(log('Opened')).toBeNull()
  expect(track).not.toHaveBeenCalled()
  expect(write).toHaveBeenCalledWith('Opened')
  // `log` doesn't wait for the count to be stored, so the test lets the event loop turn once
  // before reading it.
  await new Promise(setImmediate)
  expect(await getInteractions()).toBe(before + 1)
})

test('a demo event opens the way for itself and closes it, also when it fails or finds no line', async () => {
  track.mockRejectedValueOnce(new Error('refused'))
  await demoLog('Mobile demo success')
  expect(setOptOut.mock.calls).toEqual([[false], [true]])

  // The next send never settles, so only the limit of 5000 ms can end the wait. The fake clock
  // must be in place before `demoLog` sets its timer.
  jest.useFakeTimers()
  track.mockReturnValueOnce(new Promise(() => {}))
  const logged = demoLog('Mobile demo finish')
  await jest.advanceTimersByTimeAsync(10_000)
  await logged
  jest.useRealTimers()
  expect(setOptOut).toHaveBeenLastCalledWith(true)
})

test('only the push notifications that somebody follows are recorded', () => {
  logPushNotification('birthday', { id: 4 })
  logPushNotification('attach_invoice', { id: 5 })
  expect(track.mock.calls).toEqual([['Click on push notification', { id: 5, identifier: 'attach_invoice' }]])
})
