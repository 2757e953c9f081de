/*
 * Runs useLocalStorage in a bare hook and compares what it returns with what the device's storage
 * holds, through a default, a write, a removal and failures. Storage answers later, so the tests
 * wait before they look.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderHook, waitFor } from '@testing-library/react-native'

import { StorageLogger } from '@/core/logging'
import { asyncStorage } from '@/platform/asyncStorage'

import { useLocalStorage } from '.'

interface Props {
  defaultValue: boolean
  suffix?: string
}
const render = (initialProps: Props) =>
  renderHook(({ defaultValue, suffix }: Props) => useLocalStorage('shown', defaultValue, suffix), {
    initialProps,
  })

test('an absent value takes the default, which later defaults do not replace', async () => {
  const { result, rerender } = await render({ defaultValue: false, suffix: '7' })
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(await asyncStorage.getItem('shown-7')).toBe('false')

  // The new default sets loading again and makes the hook read once more; it finds the stored
  // false, so true isn't written.
  await rerender({ defaultValue: true, suffix: '7' })
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(result.current.storedValue).toBe(false)

  // Removing falls back to the default of the latest render, true, and stores nothing in its
  // place.
  await act(() => result.current.removeValue())
  expect(result.current.storedValue).toBe(true)
  expect(await asyncStorage.getItem('shown-7')).toBeNull()
})

test('a value that is set while the stored one is still being read lasts', async () => {
  await asyncStorage.setItem('shown', 'false')
  const { result } = await render({ defaultValue: false })
  // setValue queues behind the first read, so the false from storage can't land after true.
  await act(() => result.current.setValue(true))
  expect(result.current).toMatchObject({ storedValue: true, loading: false })
  expect(await asyncStorage.getItem('shown')).toBe('true')
})

test('a value that the device can neither read nor write counts for the screen all the same', async () => {
  const report = jest.spyOn(StorageLogger, 'trackError').mockImplementation(() => {})
  await asyncStorage.setItem('shown', '{')
  const write = jest.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('The phone is full'))
  const { result } = await render({ defaultValue: true })
  await waitFor(() => expect(result.current).toMatchObject({ storedValue: true, loading: false }))
  await act(() => result.current.setValue(false))
  expect(result.current.storedValue).toBe(false)
  // One report for reading the broken text, one for writing the default true, one for writing
  // false.
  expect(report).toHaveBeenCalledTimes(3)
  write.mockRestore()
})
