/*
 * Follows demo links from offerDemo to the alert in which each path ends, and presses its buttons
 * as a person would. The version check, the alert, the network and the opening of the store are
 * replaced. The checks on the addresses and the prompts themselves run for real.
 */
import { checkLatestVersion } from '@/core/updates'
import { type AlertButton, showAlert } from '@/platform/alert'
import { linking } from '@/platform/linking'

import { demoStore, offerDemo } from '.'

jest.mock('@/core/updates', () => ({ checkLatestVersion: jest.fn() }))
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }))

const link = { apiEndpoint: 'http://localhost:4201/platform', frontendEndpoint: 'http://localhost:4201' }
const latest = jest.mocked(checkLatestVersion)
const open = jest.spyOn(linking, 'open').mockResolvedValue(true)
/**
 * demoStore() gives one shared instance, so this spy also catches the call that the prompt makes.
 */
const enableDemo = jest.spyOn(demoStore(), 'enableDemo').mockResolvedValue()
const fetch = jest.spyOn(globalThis, 'fetch')
const handleDismissed = jest.fn()

const lastAlert = () => {
  const [title, , buttons = []] = jest.mocked(showAlert).mock.lastCall ?? []
  return {
    title,
    press: (text: string) => buttons.find((button: AlertButton) => button.text === text)?.onPress?.(),
  }
}

// Clearing drops the recorded calls but keeps the implementations, so the defaults are set again:
// a plain Response has status 200 and passes the health check.
beforeEach(() => {
  jest.clearAllMocks()
  fetch.mockResolvedValue(new Response())
  latest.mockResolvedValue({ needsUpdate: false, storeUrl: null })
})

test('the demo starts with the addresses of its link, and with nothing else that stands in it', async () => {
  await offerDemo({ ...link, ...{ e2e: 'true', amplitudeApiKey: 'x' } }, handleDismissed)
  lastAlert().press('Start')
  // Passing through URL adds the slash to the bare origin; the other address already has a path
  // and stays as it is.
  expect(enableDemo).toHaveBeenCalledWith({ ...link, frontendEndpoint: 'http://localhost:4201/' })
  expect(handleDismissed).not.toHaveBeenCalled()
})

test.each(['Cancel', 'Update'])('an old app has to be updated first, and "%s" leads back', async button => {
  latest.mockResolvedValue({ needsUpdate: true, storeUrl: 'https://store.test' })
  await offerDemo(link, handleDismissed)
  lastAlert().press(button)
  expect(enableDemo).not.toHaveBeenCalled()
  expect(handleDismissed).toHaveBeenCalledTimes(1)
  expect(open.mock.calls).toEqual(button === 'Update' ? [['https://store.test']] : [])
})

// A 404 makes ok false and a rejected fetch is caught, so both end in the same refusal.
test.each([
  ['answers with a failure', async () => new Response(null, { status: 404 })],
  ['does not answer', () => Promise.reject(new Error('no line'))],
])('a server that %s is told', async (_, reply) => {
  fetch.mockImplementation(reply)
  await offerDemo(link, handleDismissed)
  expect(lastAlert().title).toBe('Demo URL not responding')
})
