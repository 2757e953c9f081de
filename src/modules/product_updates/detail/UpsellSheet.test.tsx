/*
 * Checks that the sheet sends a single request for a contact, whatever the timing of the taps. The
 * hook that sends is mocked and the clock is faked, so the test decides when a tap comes and
 * whether a request ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import { ModalProvider } from '@/orlim/organisms/ModalProvider'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { ProductUpdateModel } from '../records/models'
import { UpsellSheet } from './UpsellSheet'
import { useCreateUpsellRequest } from './useCreateUpsellRequest'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('./useCreateUpsellRequest')

/**
 * The cast lets a model be built from the two attributes given here.
 */
const productUpdate = new ProductUpdateModel({ id: '1', slug: 'devices' } as never)
const show = (isOpen: boolean) => (
  <ToastProvider>
    <ModalProvider>
      <UpsellSheet productUpdate={productUpdate} isOpen={isOpen} onClose={() => {}} />
    </ModalProvider>
  </ToastProvider>
)
const press = () => fireEvent.press(screen.getByRole('button', { name: 'Contact me' }))
/**
 * Lets a second pass, after which the sheet takes presses. Running it inside act applies the
 * updates that the timers cause.
 */
const readTheSheet = () => act(async () => jest.advanceTimersByTime(1000))

test('asks once, however often and early somebody taps, and although the sheet was closed meanwhile', async () => {
  jest.useFakeTimers()
  // This promise never settles, so the request is still under way when the sheet opens for the
  // second time.
  const create = jest.fn(() => new Promise<boolean>(() => {}))
  jest.mocked(useCreateUpsellRequest).mockReturnValue({ create, hasError: false, data: undefined })

  await render(show(true))
  await press() // the second of two taps on the button that opened the sheet
  expect(create).not.toHaveBeenCalled()
  await readTheSheet()
  await press()
  expect(create).toHaveBeenCalledTimes(1)

  // Rendering the same tree again keeps UpsellSheet mounted, and with it the memory of the running
  // request. A fresh render would start without it.
  await screen.rerender(show(false))
  await screen.rerender(show(true))
  await readTheSheet()
  await press()
  expect(create).toHaveBeenCalledTimes(1)
})
