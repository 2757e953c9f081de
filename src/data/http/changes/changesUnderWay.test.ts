/*
 * Sets changes that are saved, lost or refused against `haveChangesArrived` on a fake clock. The
 * wait begins while they are still open, because it looks at what is under way when called.
 */
import { pause } from '@/core/network'

import { HttpError, NO_ANSWER } from '../HttpError'
import { beginSession, endSession } from '../session'
import { Refusal } from '../verdict'

import { asOneChange, haveChangesArrived, startChange } from './changesUnderWay'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const silence = new HttpError(NO_ANSWER, { method: 'PATCH', url: '/x', session: 0 })

/** What comes of one save while another one is open, which gets through. */
test.each<[string, hasArrived: boolean, save: () => Promise<unknown>]>([
  [
    'has arrived when it was lost at first, and then sent again',
    true,
    async () => startChange()(false, silence),
  ],
  ['has not arrived when it is refused', false, () => Promise.reject(new Refusal())],
])('a change %s', async (_, hasArrived, save) => {
  asOneChange(save).catch(() => {})
  void asOneChange(() => pause(300))
  const answer = haveChangesArrived()
  // Covers the 300 ms of the open save and the 100 ms pause before the wait looks again.
  await jest.advanceTimersByTimeAsync(1_000)
  expect(await answer).toBe(hasArrived)
})

test('a change that was lost for good has not arrived, though a save that began after it is still open', async () => {
  // It begins before the save, so it has no save to belong to, and its loss counts as a failure.
  const end = startChange()
  void asOneChange(() => pause(300))
  const answer = haveChangesArrived()
  end(false, silence)
  await jest.advanceTimersByTimeAsync(1_000)
  expect(await answer).toBe(false)
})

test('nobody waits for what the person before them has left on a dead line', async () => {
  beginSession()
  void asOneChange(() => pause(60_000))
  endSession()
  beginSession()
  // The clock isn't moved, so this ends only because changes of an ended session are left out.
  expect(await haveChangesArrived()).toBe(true)
})
