/*
 * Renders the biometric sheets inside a modal provider and drives them through the real store, to
 * check that the confirmation appears and goes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { ModalProvider } from '@/orlim/organisms/ModalProvider'

import { biometricAuthStore } from '../records/biometricAuthStore'
import BiometricSheets from './BiometricSheets'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

test('what was set up from the announcement is confirmed, each time anew', async () => {
  await render(
    <ModalProvider>
      <BiometricSheets />
    </ModalProvider>,
  )
  // The second round is the point: it finds the text only if the first one cleared the flag, since
  // the sheet opens on a change from false to true.
  for (let time = 1; time <= 2; time += 1) {
    await act(() => biometricAuthStore().biometricSuccess())
    expect(await screen.findByText('Biometric Credentials in now set up')).toBeOnTheScreen()
    await fireEvent.press(screen.getByRole('button', { name: 'Continue' }))
    expect(biometricAuthStore().showConfirmationModal).toBe(false)
    expect(screen.queryByText('Biometric Credentials in now set up')).toBeNull()
  }
})
