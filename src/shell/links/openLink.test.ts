/*
 * Checks which addresses openLink takes for the app's own, and that a tap reported twice acts
 * once. No navigator is mounted: the first test reads the path that parseLink leaves in
 * linkingStore.
 */
import { env } from '@/core/config'
import { linkingStore } from '@/core/navigation'
import { linking } from '@/platform/linking'
import { notifications } from '@/platform/notifications'

import { openLink, subscribeToLinks } from './openLink'

jest.mock('@/core/config/env', () => ({ ...jest.requireActual('@/core/config/env'), env: jest.fn() }))

// The refused addresses differ from the front end in a path that merely begins alike, a longer
// host, a host after `@` or the scheme; the last row has no front end at all.
test.each([
  ['https://app.quorvelle.test', 'quorvelle://expenses/12', 'expenses/12'],
  ['https://app.quorvelle.test', 'https://app.quorvelle.test/expenses/12?from=mail', 'expenses/12?from=mail'],
  ['https://app.quorvelle.test/web', 'https://app.quorvelle.test/web/inbox', 'inbox'],
  ['https://app.quorvelle.test/web', 'https://app.quorvelle.test/website/inbox', ''],
  ['https://app.quorvelle.test', 'https://app.quorvelle.test.example/inbox', ''],
  ['https://app.quorvelle.test', 'https://app.quorvelle.test@example.com/inbox', ''],
  ['https://app.quorvelle.test', 'http://app.quorvelle.test/inbox', ''],
  [null, 'https://app.quorvelle.test/inbox', ''],
])('with the web front end at %s, %s leads to "%s"', (frontendEndpoint, address, path) => {
  jest.mocked(env).mockReturnValue({ frontendEndpoint } as ReturnType<typeof env>)
  // A refused address doesn't touch the store, so the path of an earlier row would remain.
  linkingStore().setPath('')
  openLink(address)
  expect(linkingStore().path).toBe(path)
})

test('the notification that starts the app is opened once, whoever tells of it first', async () => {
  const tapped = { identifier: 'call', title: null, body: null, data: { url: 'tel:+34600100200' } }
  const call = jest.spyOn(linking, 'open').mockResolvedValue(true)
  jest.spyOn(linking, 'takeInitialAddress').mockResolvedValue(null)
  jest.spyOn(notifications, 'getLastTap').mockResolvedValue(tapped)
  const onTap = jest.spyOn(notifications, 'onTap').mockReturnValue(() => {})
  subscribeToLinks()
  await Promise.resolve() // the phone is being asked what was opened last time
  // The tap comes before openInitialLink has its answers and sets `lastOpened`. The `??=` there
  // keeps that value, so the same tap from getLastTap is dropped.
  onTap.mock.lastCall?.[0](tapped)
  await new Promise(setImmediate)
  expect(call).toHaveBeenCalledTimes(1)
})
