import { act, renderHook, waitFor } from '@testing-library/react-native'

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

  await rerender({ defaultValue: true, suffix: '7' })
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(result.current.storedValue).toBe(false)

  await act(() => result.current.removeValue())
  expect(result.current.storedValue).toBe(true)
  expect(await asyncStorage.getItem('shown-7')).toBeNull()
})

test('a value that is set while the stored one is still being read lasts', async () => {
  await asyncStorage.setItem('shown', 'false')
  const { result } = await render({ defaultValue: false })
  await act(() => result.current.setValue(true))
  expect(result.current).toMatchObject({ storedValue: true, loading: false })
  expect(await asyncStorage.getItem('shown')).toBe('true')
})

test('what can not be read leaves the default, and loading ends', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => {})
  await asyncStorage.setItem('shown', '{')
  const { result } = await render({ defaultValue: true })
  await waitFor(() => expect(result.current.loading).toBe(false))
  expect(result.current.storedValue).toBe(true)
  expect(report).toHaveBeenCalledWith(expect.stringContaining('Error loading data'))
  report.mockRestore()
})
