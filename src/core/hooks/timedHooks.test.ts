/*
 * Checks the hooks that wait or repeat, on a fake clock that each test moves forward by `pass`.
 * That runs inside `act`, so the state changes which the timers cause are drawn before the next
 * expectation. The last test also switches the shared network store, which decides whether
 * repeated work may begin.
 */
import { act, renderHook } from '@testing-library/react-native'

import { networkErrorStore } from '@/core/network'

import { useActionOnInterval, useDebounce, useInterval, usePoll } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

test('an interval calls the latest callback, and pauses without a delay', async () => {
  const [first, latest] = [jest.fn(), jest.fn()]
  const { rerender } = await renderHook(
    ({ callback, delay }: { callback: () => void; delay?: number }) => useInterval(callback, delay),
    {
      initialProps: { callback: first, delay: 100 },
    },
  )
  await pass(60)
  await rerender({ callback: latest, delay: 100 })
  // 60 and 60 make 120 ms, past the delay of 100: the new callback has not started the wait
  // afresh.
  await pass(60)
  expect(first).not.toHaveBeenCalled()
  expect(latest).toHaveBeenCalledTimes(1)

  await rerender({ callback: latest })
  await pass(1000)
  expect(latest).toHaveBeenCalledTimes(1)
})

test('the start of loading shows at once, its end after the delay, and a short pause never', async () => {
  const shown: boolean[] = []
  const { rerender } = await renderHook(
    ({ value }: { value: boolean }) => {
      // Records every render, so even a brief false between two expectations would be found.
      shown.push(useDebounce({ value, delay: 200, notDelayIf: true }))
    },
    { initialProps: { value: false } },
  )
  await rerender({ value: true })
  expect(shown.at(-1)).toBe(true)

  await rerender({ value: false })
  await pass(150)
  await rerender({ value: true })
  await pass(150)
  // The earlier wait was dropped after 150 of its 200 ms. This one starts from nothing, so 199 ms
  // still show true and one more shows false.
  await rerender({ value: false })
  await pass(199)
  expect(shown).toEqual([false, ...shown.slice(1).map(() => true)])
  await pass(1)
  expect(shown.at(-1)).toBe(false)
})

test('an action is repeated after each run has finished, while the condition holds', async () => {
  let finish = () => {}
  const action = jest.fn(() => new Promise<void>(resolve => (finish = resolve)))
  const { rerender } = await renderHook(
    ({ condition }: { condition: boolean }) => useActionOnInterval({ action, interval: 5000, condition }),
    { initialProps: { condition: true } },
  )
  // The action has not finished, so four intervals pass without a second run.
  await pass(20_000)
  expect(action).toHaveBeenCalledTimes(1)

  finish()
  await pass(5000)
  expect(action).toHaveBeenCalledTimes(2)

  // Leaving the screen while a run is under way ends the cycle.
  await rerender({ condition: false })
  // `finish` now belongs to the second run. It ends after the cleanup, so it sets no new wait.
  finish()
  await pass(20_000)
  expect(action).toHaveBeenCalledTimes(2)
})

test('nothing is asked again and again while the platform is gone, and all of it afterwards', async () => {
  const [poll, action] = [jest.fn(), jest.fn(async () => {})]
  await renderHook(() => {
    usePoll(poll, 5000)
    useActionOnInterval({ action, interval: 5000, condition: true })
  })
  const count = async (isConnected: boolean) => {
    jest.clearAllMocks()
    networkErrorStore().setConnected(isConnected)
    // Second by second, because the next wait is set by an effect, and React runs that only when
    // an `act` ends. One leap of a minute would not repeat the action twelve times.
    for (let second = 0; second < 60; second++) await pass(1000)
    return [poll, action].map(({ mock }) => mock.calls.length)
  }
  // 60 seconds by intervals of 5 make 12; the action's run at the first render was cleared from
  // the count.
  expect(await count(true)).toEqual([12, 12])
  expect(await count(false)).toEqual([0, 0])
  expect(await count(true)).toEqual([12, 12])
})
