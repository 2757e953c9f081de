import { act, renderHook } from '@testing-library/react-native'

import { useAsyncData } from '.'

test('loading lasts until the run for the latest inputs has ended', async () => {
  const finish = new Map<string, () => void>()
  const { result, rerender } = await renderHook(
    ({ month }: { month: string }) =>
      useAsyncData(() => new Promise<void>(resolve => finish.set(month, resolve)), [month]),
    { initialProps: { month: 'May' } },
  )
  await rerender({ month: 'June' })
  await act(async () => finish.get('May')?.())
  expect(result.current.loading).toBe(true)
  await act(async () => finish.get('June')?.())
  expect(result.current.loading).toBe(false)

  await rerender({ month: 'May' })
  expect(result.current.loading).toBe(true)
})
