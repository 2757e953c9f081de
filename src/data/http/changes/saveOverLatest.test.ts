/*
 * Drives one save through silence and then a failed second look: the first `follow` finds nothing,
 * `send` gets no answer, and the next `follow` throws, so the caller hears the silence.
 */
import { HttpError, NO_ANSWER } from '../HttpError'
import { Refusal } from '../verdict'

import { saveOverLatest } from './saveOverLatest'

test('what the platform’s latest stands against is not sent again after silence, though nothing is awaited any more', async () => {
  const silence = new HttpError(NO_ANSWER, { method: 'PUT', url: '/x', session: 0 })
  let isAwaited = true
  const object = async () => {
    // From here `isAwaited` would allow another try; only the failed look still forbids it.
    isAwaited = false
    throw new Refusal('The form has to ask for another rate')
  }
  const follow = jest
    .fn(async () => false)
    .mockResolvedValueOnce(false)
    .mockImplementationOnce(object)
  const send = jest.fn(async () => {}).mockRejectedValueOnce(silence)
  await expect(saveOverLatest({ follow, send, isAwaited: () => isAwaited })).rejects.toBe(silence)
  expect(send).toHaveBeenCalledTimes(1)
})
