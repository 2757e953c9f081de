/*
 * Holds back, fails or reorders a loader's answers to check what `useAsyncData` shows meanwhile. A
 * change of month makes a new question, while `retry` asks the same one again.
 */
import { act, renderHook } from '@testing-library/react-native'
import { startTransition, useState } from 'react'

import { useAsyncData } from '.'

test('loading lasts until the run for the latest inputs has ended', async () => {
  const finish = new Map<string, () => void>()
  const { result, rerender } = await renderHook(
    ({ month }: { month: string }) =>
      useAsyncData(() => new Promise<void>(resolve => finish.set(month, resolve)), [month]),
    { initialProps: { month: 'May' } },
  )
  await rerender({ month: 'June' })
  // May's run was given up when June came, so its end changes nothing.
  await act(async () => finish.get('May')?.())
  expect(result.current.loading).toBe(true)
  await act(async () => finish.get('June')?.())
  expect(result.current.loading).toBe(false)

  await rerender({ month: 'May' })
  // Earlier answers are not kept: going back to May loads it anew.
  expect(result.current.loading).toBe(true)
})

test('an input that changes while the last run ends is loaded once', async () => {
  let end = () => {}
  // A bare `then` hands its callback to the test. A real promise would call it later, outside the
  // transition below.
  const load = jest.fn((_month: string) => ({ then: (onEnd: () => void) => (end = onEnd) }) as never)
  const { result } = await renderHook(() => {
    const [month, setMonth] = useState('May')
    return { setMonth, ...useAsyncData(() => load(month), [month]) }
  })
  await act(async () => {
    startTransition(() => end()) // React draws the end later than the change
    result.current.setMonth('June')
  })
  expect(load.mock.calls).toEqual([['May'], ['June']])
})

test('what was there stays while it is loaded again, and after that has failed; another question begins anew', async () => {
  // One answer for each run, in order. The failures are no `Error`, so they aren't logged as
  // faults of the loader.
  const answers: (() => Promise<string>)[] = [
    () => Promise.reject(['Not now']),
    () => Promise.resolve('three leaves'),
    () => Promise.reject(['Not now']),
    () => new Promise(() => {}),
  ]
  const load = () => answers.shift()?.() ?? Promise.reject()
  const { result, rerender } = await renderHook(
    ({ month }: { month: string }) => useAsyncData(load, [month]),
    { initialProps: { month: 'May' } },
  )
  expect(result.current).toMatchObject({ data: undefined, loading: false, hasFailed: true })
  await act(async () => result.current.retry())
  expect(result.current).toMatchObject({ data: 'three leaves', loading: false, hasFailed: false })
  await act(async () => result.current.retry())
  // The failed run is laid over the earlier outcome, whose data remains, and with data there
  // `hasFailed` stays false.
  expect(result.current).toMatchObject({ data: 'three leaves', loading: false, hasFailed: false })
  await rerender({ month: 'June' })
  expect(result.current).toMatchObject({ data: undefined, loading: true, hasFailed: false })
})
