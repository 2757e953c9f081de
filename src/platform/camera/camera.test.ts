/*
 * Checks how the library's status and its canAskAgain flag combine into one permission.
 */
import { Camera } from 'expo-camera'

import { cameraAccess } from '.'

jest.mock('expo-camera', () => ({ Camera: { getCameraPermissionsAsync: jest.fn() } }))

// Only 'denied' with true changes, to 'undetermined'; the other rows keep their status.
test.each([
  ['undetermined', true, 'undetermined'],
  ['granted', true, 'granted'],
  ['denied', true, 'undetermined'],
  ['denied', false, 'denied'],
])('%s, to be asked again: %s is %s', async (status, canAskAgain, expected) => {
  jest.mocked(Camera.getCameraPermissionsAsync).mockResolvedValue({ status, canAskAgain } as never)
  expect(await cameraAccess.getPermission()).toBe(expected)
})
