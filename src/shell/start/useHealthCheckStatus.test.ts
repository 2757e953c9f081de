/*
 * Lets the health check run against a `fetch` that never settles, and counts questions by whether
 * their signal was aborted.
 */
import { renderHook } from '@testing-library/react-native'

import { checkHealthApi, useHealthCheckStatus } from './useHealthCheckStatus'

afterEach(() => jest.useRealTimers())

test('a platform that has been silent for long is asked one question at a time', async () => {
  jest.useFakeTimers()
  const ask = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}))
  const countOpen = () => ask.mock.calls.filter(([, options]) => !options?.signal?.aborted).length
  const { unmount } = await renderHook(() => useHealthCheckStatus(checkHealthApi))
  await jest.advanceTimersByTimeAsync(10 * 60_000)
  // Ten minutes at the default interval make ten calls; each aborts the one before, so only the
  // tenth is open until unmounting ends it.
  expect([ask.mock.calls.length, countOpen()]).toEqual([10, 1])
  await unmount()
  expect(countOpen()).toBe(0)
})
