/*
 * Leads withCamera through pairs of permissions, the one found first and the one after asking, and
 * expects a single outcome for each. The stubs only write down what they were called for.
 */
import type { PermissionStatus } from '@/core/permissions'
import { showAlert } from '@/platform/alert'
import { cameraAccess } from '@/platform/camera'
import { linking } from '@/platform/linking'

import { withCamera } from './withCamera'

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }))

test.each<[PermissionStatus, PermissionStatus, string[]]>([
  ['undetermined', 'granted', ['scans']],
  ['undetermined', 'denied', ['goes without']],
  ['denied', 'granted', ['scans']], // the question had only been swiped away
  ['denied', 'undetermined', ['goes without']], // and is refused now
  ['denied', 'denied', ['opens the settings']],
])('a camera that is %s, and %s when the system is asked', async (before, after, expected) => {
  const done: string[] = []
  jest.spyOn(cameraAccess, 'getPermission').mockResolvedValue(before)
  jest.spyOn(cameraAccess, 'requestPermission').mockResolvedValue(after)
  jest.spyOn(linking, 'openSettings').mockImplementation(async () => void done.push('opens the settings'))
  await withCamera(
    () => done.push('scans'),
    () => done.push('goes without'),
  )
  // The alert's third argument lists its buttons, with the allowing one second, so their order
  // matters here.
  const allow = jest.mocked(showAlert).mock.lastCall?.[2]?.[1]
  allow?.onPress?.()
  // onPress doesn't hand back the promise it starts, so a turn of the event loop lets the stubbed
  // answers come through first.
  await new Promise(setImmediate)
  expect(done).toEqual(expected)
})
