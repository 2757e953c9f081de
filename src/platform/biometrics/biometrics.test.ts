/*
 * Checks that the app's state is looked at before the library is asked, first behind another app
 * and then in front.
 */
import { authenticateAsync } from 'expo-local-authentication'

import { appState } from '../appState'
import { biometrics } from '.'

// The library succeeds here, so a failure can only come from the state check.
jest.mock('expo-local-authentication', () => ({
  authenticateAsync: jest.fn(async () => ({ success: true })),
}))

test('nobody is asked behind another app, where the question would never be answered', async () => {
  const state = jest.spyOn(appState, 'getCurrent').mockReturnValue('background')
  const ask = () => biometrics.authenticate({ cancelLabel: 'Cancel' })
  expect(await ask()).toEqual({ success: false, error: 'app_cancel' })
  expect(authenticateAsync).not.toHaveBeenCalled()
  state.mockReturnValue('active')
  expect(await ask()).toEqual({ success: true })
})
