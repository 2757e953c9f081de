/*
 * Tests how the sheet modal closes and how it drives the dimming of `ModalProvider`. `Screen` puts
 * both together with a text that spells out the shared flag. The tests close the sheet by its
 * button, by the device's back button or by unmounting it, then check that content and dimming are
 * gone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ComponentType, type ReactNode, useState } from 'react'
import { Text } from 'react-native'

import { hardwareBack } from '@/platform/hardwareBack/testing'

import { ModalProvider, useModal } from './ModalProvider'
import { Modal } from './SheetModal'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
// The tests press `hardwareBack` from this same testing module, which is how a press reaches the
// sheet.
jest.mock('@/platform/hardwareBack', () => jest.requireActual('@/platform/hardwareBack/testing'))
// The library's own stand-in leaves out the handle, which is the header here.
jest.mock('@gorhom/bottom-sheet', () => ({
  __esModule: true,
  ...jest.requireActual('@gorhom/bottom-sheet/mock'),
  // Draws header and children whatever the sheet's state, so when "Question" disappears it is
  // because `Modal` itself no longer renders it.
  default: ({
    handleComponent: Header,
    children,
  }: {
    handleComponent: ComponentType
    children: ReactNode
  }) => (
    <>
      <Header />
      {children}
    </>
  ),
}))

/**
 * Has to stand inside the provider: outside, the context's default would make it say "clear"
 * forever.
 */
const Dimming = () => <Text>{useModal().visible ? 'dimmed' : 'clear'}</Text>

/**
 * Without `onClose` the modal gets no handler at all and `open` stays true, so it can only go by
 * closing itself. `isMounted` takes away the modal but keeps the provider, whose flag can then
 * still be read.
 */
function Screen({ onClose, isMounted = true }: { onClose?: () => void; isMounted?: boolean }) {
  const [open, setOpen] = useState(true)
  const handleClose = () => {
    setOpen(false)
    onClose?.()
  }
  return (
    <ModalProvider>
      <Dimming />
      {isMounted && (
        <Modal open={open} onClose={onClose && handleClose}>
          <Text>Question</Text>
        </Modal>
      )}
    </ModalProvider>
  )
}

test('the close button asks the caller once, who closes the sheet', async () => {
  const handleClose = jest.fn()
  await render(<Screen onClose={handleClose} />)
  await screen.findByText('Question')
  // Hidden elements are included because an open sheet may hide what lies behind it from
  // accessibility queries.
  expect(screen.getByText('dimmed', { includeHiddenElements: true })).toBeOnTheScreen()
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(screen.queryByText('Question')).toBeNull()
  expect(screen.getByText('clear')).toBeOnTheScreen()
  // One press must not be reported twice, say by the button and again by the sheet as it goes.
  expect(handleClose).toHaveBeenCalledTimes(1)
})

test('without a caller to ask it closes by itself, and it leaves no dimming behind when its screen goes', async () => {
  const closeByButton = () => fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  // Wrapped in `act` because this press doesn't go through `fireEvent`, and the state changes it
  // causes must be applied before the next check.
  const closeByDevice = () => act(async () => hardwareBack.press())
  for (const close of [closeByButton, closeByDevice]) {
    await render(<Screen />)
    await screen.findByText('Question')
    await close()
    expect(screen.queryByText('Question')).toBeNull()
  }

  const { rerender } = await render(<Screen />)
  await screen.findByText('Question')
  // The modal goes while still open, with no close before it, so its unmounting alone has to clear
  // the flag.
  await rerender(<Screen isMounted={false} />)
  expect(screen.getByText('clear')).toBeOnTheScreen()
})
