/*
 * Checks that a failed sign-out is over: waiting afterwards neither throws nor starts it again, so
 * the user's storage is cleared for only one attempt.
 */
import { removeUserStorage } from '@/core/storage'

import { signOut, untilSignedOut } from './signOut'

jest.mock('@/core/storage', () => ({
  ...jest.requireActual('@/core/storage'),
  removeUserStorage: jest.fn(),
}))

test('a sign-out that failed signs out nobody who is there later', async () => {
  jest.mocked(removeUserStorage).mockRejectedValueOnce(new Error('The device forgets nothing'))
  await expect(signOut({ type: 'manual' })).rejects.toThrow()
  await untilSignedOut()
  expect(removeUserStorage).toHaveBeenCalledTimes(1)
})
