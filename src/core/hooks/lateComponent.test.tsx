/*
 * Renders a late component whose first load fails and whose second succeeds, with a fake clock in
 * place of the pause between them.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

import { deviceConsole } from '@/core/logging'

import { lateComponent } from '.'

test('a screen whose code could not be fetched shows once the line is back', async () => {
  jest.useFakeTimers()
  const warn = jest.spyOn(deviceConsole, 'warn').mockImplementation(() => {})
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: () => <Text>Tasks</Text> })
  const Tasks = lateComponent(load)
  await render(<Tasks />)
  expect(screen.queryByText('Tasks')).toBeNull()
  // Exactly the pause after a failure; the second load then answers within the same `act`.
  await act(() => jest.advanceTimersByTimeAsync(2000))
  expect(screen.getByText('Tasks')).toBeOnTheScreen()
  expect(warn).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
