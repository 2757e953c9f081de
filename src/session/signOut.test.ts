import { performLogout } from './authentication'
import { signOut, untilSignedOut } from './signOut'

jest.mock('./authentication', () => ({
  ...jest.requireActual('./authentication'),
  performLogout: jest.fn(),
}))

test('a sign-out that failed signs out nobody who is there later', async () => {
  jest.mocked(performLogout).mockRejectedValueOnce(new Error('The device forgets nothing'))
  await expect(signOut({ type: 'manual' })).rejects.toThrow()
  await untilSignedOut()
  expect(performLogout).toHaveBeenCalledTimes(1)
})
