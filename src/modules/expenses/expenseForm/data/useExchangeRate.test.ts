/*
 * Plays through a series of questions to the exchange rate hook with a faked client and clock, and
 * checks which answers reach the listeners. The steps build on each other: requests are numbered
 * over the whole test, so a new one in the middle shifts the indexes of all that follow.
 */
import { act, renderHook } from '@testing-library/react-native'

import { graphqlClient } from '@/data/graphql'

import { useExchangeRate } from './useExchangeRate'

// The hook waits before it asks, and the test moves that wait forward by hand.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('only the latest question is answered: not one that was passed over, nor one that was asked before', async () => {
  // Holds one function per request, in the order in which they were sent. Calling it delivers the
  // answer, so the test can let an old one arrive late.
  const answers: ((cents: number | null) => void)[] = []
  const mutate = jest
    .spyOn(graphqlClient, 'mutate')
    .mockImplementation(
      () =>
        new Promise(resolve =>
          answers.push(cents =>
            resolve({ data: { financeMutations: { convertFinanceMoney: { money: { money: { cents } } } } } }),
          ),
        ),
    )
  const onCompleted = jest.fn()
  const onError = jest.fn()
  const { result } = await renderHook(() => useExchangeRate({ onCompleted, onError }))
  const ask = (date: string, targetCurrency = 'EUR') =>
    act(async () => result.current.fetch({ baseCurrency: 'USD', targetCurrency, date }))
  // Just as long as the delay of the hook.
  const wait = () => act(async () => jest.advanceTimersByTime(500))

  // The second question comes before the delay is over and clears the timer of the first, so a
  // single request goes out.
  await ask('2026-05-01')
  await ask('2026-05-02')
  await wait()
  expect(mutate.mock.calls.map(([{ variables }]) => variables)).toMatchObject([{ date: '2026-05-02' }])

  await ask('2026-05-03')
  await wait()
  // Request 0 asked about 2 May and has been superseded by 3 May, so its answer is dropped.
  await act(async () => answers[0]?.(2_000_000))
  expect(onCompleted).not.toHaveBeenCalled()
  await act(async () => answers[1]?.(1_000_001))
  // 1,000,001 cents back for 1,000,000 gives 1.000001.
  expect(onCompleted.mock.calls).toEqual([[{ rate: 1.000001 }]])

  await ask('2026-05-04')
  await wait()
  // From USD to USD the rate is 1 at once, without a request, so no index is used up. It also
  // supersedes request 2, whose late answer must not replace the 1.
  await ask('2026-05-04', 'USD')
  await act(async () => answers[2]?.(3_000_000))
  expect(onCompleted).toHaveBeenLastCalledWith({ rate: 1 })

  await ask('2026-05-05')
  await wait()
  // 222 is below the 100,000 that give enough decimals, so the hook asks again with 1,000,000,000
  // and tells nothing yet.
  await act(async () => answers[3]?.(222)) // of a weak currency
  expect(result.current.loading).toBe(true)
  await act(async () => answers[4]?.(222_222))
  // 222,222 divided by 1,000,000,000.
  expect(onCompleted).toHaveBeenLastCalledWith({ rate: 0.000222222 })

  await ask('2026-05-06')
  await wait()
  // No amount at all counts as a failure: the error is told once and the loading ends.
  await act(async () => answers[5]?.(null))
  expect([onError.mock.calls.length, result.current.loading]).toEqual([1, false])
})
