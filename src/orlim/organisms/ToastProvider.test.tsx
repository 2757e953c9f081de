import { act, render, screen } from '@testing-library/react-native'

import { ToastProvider, useToast } from './ToastProvider'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

async function renderToasts() {
  let showToast: ReturnType<typeof useToast> = () => {}
  const Screen = () => {
    showToast = useToast()
    return null
  }
  await render(
    <ToastProvider>
      <Screen />
    </ToastProvider>,
  )
  return (...toast: Parameters<typeof showToast>) => act(async () => showToast(...toast))
}

test('a toast that replaces another has its own full time', async () => {
  const showToast = await renderToasts()
  await showToast('Saved')
  await pass(1000)
  await showToast('No connection', 'error')
  expect(screen.queryByText('Saved')).toBeNull()
  expect(screen.getByRole('alert')).toHaveStyle({ backgroundColor: '#E51943' })

  await pass(3900)
  expect(screen.getByText('No connection')).toBeOnTheScreen()
  await pass(700)
  expect(screen.queryByText('No connection')).toBeNull()
})
