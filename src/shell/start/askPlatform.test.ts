/*
 * Checks with fake timers when a question that keeps failing enters the shared `longWaits`, and
 * that an answer takes it out again. Each case fails in its own way until `isUp` is set, then the
 * repeated question succeeds.
 */
import { noticeStore, pause } from '@/core/network'
import { HttpError, NETWORK_ERROR, NO_ANSWER } from '@/data/http/HttpError'

import { createAsk } from './askPlatform'

const { longWaits } = noticeStore()

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const request = { method: 'GET', url: 'https://api.test/', session: 0 }
const lost = new HttpError(NETWORK_ERROR, request)
const silence = new HttpError(NO_ANSWER, request)

// Two lost tries of 1,000 ms and the pause between them end at 3,000. Silence counts from its
// first failure, so 20,000 is enough there.
test.each([
  ['are lost, each after its second try', () => pause(1_000).then(() => Promise.reject(lost)), 3_000],
  ['stay without an answer', () => pause(20_000).then(() => Promise.reject(silence)), 20_000],
])('people are told while questions %s, and no longer', async (_name, fail, wait) => {
  let isUp = false
  const answer = createAsk(() => false, jest.fn())(async () => (isUp ? 'Elías' : fail()))
  await jest.advanceTimersByTimeAsync(wait - 1)
  expect(longWaits.size).toBe(0)
  await jest.advanceTimersByTimeAsync(1)
  expect(longWaits.size).toBe(1)
  isUp = true
  await jest.advanceTimersByTimeAsync(30_000)
  expect([await answer, longWaits.size]).toEqual(['Elías', 0])
})
