import { pause } from '@/core/network'
import { HttpError, NETWORK_ERROR, NO_ANSWER } from '@/data/http/HttpError'
import { showAlert } from '@/platform/alert'

import { createAsk } from './askPlatform'

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const request = { method: 'GET', url: 'https://api.test/', session: 0 }
const lost = new HttpError(NETWORK_ERROR, request)
const silence = new HttpError(NO_ANSWER, request)

test.each([
  ['are lost', () => Promise.reject(lost), 3_000],
  ['stay without an answer', () => pause(20_000).then(() => Promise.reject(silence)), 20_000],
])('people are told when questions %s', async (_name, question, wait) => {
  jest.mocked(showAlert).mockClear()
  let isGone = false
  const answer = createAsk(() => isGone, jest.fn())(question).catch(() => {})
  await jest.advanceTimersByTimeAsync(wait - 1)
  expect(showAlert).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(showAlert).toHaveBeenCalledTimes(1)

  jest.mocked(showAlert).mock.calls[0]?.[2]?.[0]?.onPress?.() // the next one may tell again
  isGone = true
  await jest.advanceTimersByTimeAsync(100_000)
  await answer
})
