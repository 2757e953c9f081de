/*
 * Checks how the answers before and after a request together decide the permission. The library is
 * replaced by two mocks, so no device is asked.
 */
import * as library from 'expo-location'

import { location } from '.'

jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
}))

const answer = (accuracy: 'none' | 'coarse' | 'fine') =>
  ({
    granted: accuracy !== 'none',
    canAskAgain: true,
    android: { accuracy },
  }) as library.LocationPermissionResponse

// Only the last two rows start from an approximate grant. "coarse" after "none" may be asked about
// again, but after "coarse" it is final, though `canAskAgain` is true throughout.
test.each([
  ['none', 'fine', 'granted'],
  ['none', 'none', 'denied'],
  ['none', 'coarse', 'denied'],
  ['coarse', 'fine', 'granted'],
  ['coarse', 'coarse', 'blocked'],
] as const)('asked for the precise position, %s becomes %s: %s', async (before, after, expected) => {
  jest.mocked(library.getForegroundPermissionsAsync).mockResolvedValue(answer(before))
  jest.mocked(library.requestForegroundPermissionsAsync).mockResolvedValue(answer(after))
  expect(await location.requestPermission()).toBe(expected)
})
