/*
 * Checks that an open action sheet disappears without a choice in two cases: when a link is
 * followed, and when the component that asked is unmounted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from 'react-native'

import { closeForLink } from '@/core/navigation'

import { useActionSheet } from './ActionSheetProvider'
import { ModalProvider } from './ModalProvider'

// Nothing measures the safe area in Jest, so the library's own mock supplies fixed values.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

const handleChoice = jest.fn()

function Asker() {
  const showActionSheet = useActionSheet()
  return (
    <Button
      title="New booking"
      onPress={() => showActionSheet({ options: [{ label: 'Book desk', onPress: handleChoice }] })}
    />
  )
}

/**
 * The provider stays mounted when the asker goes, so a sheet that vanishes does so because of the
 * asker.
 */
const screenWith = (hasAsker: boolean) => <ModalProvider>{hasAsker && <Asker />}</ModalProvider>

test('a choice goes with the screen that asked, and for a followed link, and then nothing is chosen', async () => {
  const { rerender } = await render(screenWith(true))
  const ask = () => fireEvent.press(screen.getByRole('button', { name: /new booking/i }))
  await ask()
  expect(await screen.findByText('Book desk')).toBeOnTheScreen()
  // `act` lets the updates from closing finish before the next line looks for the option.
  await act(async () => closeForLink())
  expect(screen.queryByText('Book desk')).toBeNull()

  // Asking again also shows that closing for a link doesn't block later sheets.
  await ask()
  expect(await screen.findByText('Book desk')).toBeOnTheScreen()
  await rerender(screenWith(false))
  expect(screen.queryByText('Book desk')).toBeNull()
  expect(handleChoice).not.toHaveBeenCalled()
})
