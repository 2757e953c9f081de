/*
 * Lets a first load fail, then loses and regains the connection, which useReturnToApp takes for a
 * return to the app. It runs with and without a screen that retries on the same event.
 */
import { act, renderHook } from '@testing-library/react-native'

import { networkErrorStore } from '@/core/network'

import { useAsyncData } from './useAsyncData'
import { useReturnToApp } from './useReturnToApp'

test.each([
  ['by itself', false],
  ['once, when its screen asks as well', true],
])('what could not be had is asked for again after a lost line: %s', async (_case, doesScreenAsk) => {
  const load = jest.fn().mockRejectedValueOnce(new Error('no line')).mockResolvedValue('bread')
  const { result } = await renderHook(() => {
    const answer = useAsyncData(load, [])
    useReturnToApp(() => doesScreenAsk && answer.retry())
    return answer
  })
  expect(result.current.hasFailed).toBe(true)
  await act(async () => networkErrorStore().setConnected(false))
  await act(async () => networkErrorStore().setConnected(true))
  expect(result.current).toMatchObject({ data: 'bread', hasFailed: false })
  // The first, failed load and a single retry, even where two listeners hear of the same return.
  expect(load).toHaveBeenCalledTimes(2)
})
