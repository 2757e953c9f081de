/*
 * Checks how `getPermission` reads a denial from the library: it becomes `undetermined` only if
 * asking is still possible and the native module knows of no refusal.
 */
import * as library from 'expo-notifications'

import { nativeDevice } from '../nativeDevice'
import { notifications } from '.'

// Jest lifts these mocks above the imports, and the library's lazy import gets the mock as well.
jest.mock('expo-notifications', () => ({
  getPermissionsAsync: jest.fn(),
  PermissionStatus: { DENIED: 'denied' },
}))
jest.mock('../nativeDevice', () => ({ nativeDevice: { hasRefusedNotifications: jest.fn() } }))

test.each([
  ['nobody has asked yet', { canAskAgain: true, hasRefused: false }, 'undetermined'],
  ['somebody has said no', { canAskAgain: true, hasRefused: true }, 'denied'],
  ['nobody may be asked again', { canAskAgain: false, hasRefused: false }, 'denied'],
])('Android lets no app notify by itself: %s', async (_case, { canAskAgain, hasRefused }, status) => {
  const answer = {
    status: library.PermissionStatus.DENIED,
    granted: false,
    canAskAgain,
    expires: 'never',
  } as const
  jest.mocked(library.getPermissionsAsync).mockResolvedValue(answer)
  jest.mocked(nativeDevice!.hasRefusedNotifications).mockReturnValue(hasRefused)
  // Apart from the status, the answer must come through unchanged.
  expect(await notifications.getPermission()).toEqual({ ...answer, status })
})
