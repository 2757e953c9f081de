/*
 * Checks when a repeatable change is sent again and when it is given up. `sendOver` plays a list
 * of failures on a fake clock and returns the outcome with the second at which each try left, so
 * the cases compare whole timetables.
 */
import { pause } from '@/core/network'

import { HttpError, NO_ANSWER } from '../HttpError'
import { beginSession, endSession } from '../session'

import { deleteOnce, sendRepeatable } from './sendRepeatable'

const silence = (): Promise<never> =>
  Promise.reject(new HttpError(NO_ANSWER, { method: 'POST', url: '/x', session: 0 }))
const refusal = () => Promise.reject(['taken'])

test('silence about a deletion is asked once more, and what is gone is deleted', async () => {
  const gone = () => Promise.reject(Object.assign(new Error(), { statusCode: 404 }))
  const answers = [silence, gone]
  // The first try takes `silence`, the second `gone`, whose 404 becomes an empty string.
  await expect(deleteOnce('leave 1', () => (answers.shift() ?? refusal)())).resolves.toBe('')
  await expect(deleteOnce('leave 1', refusal)).rejects.toEqual(['taken'])
})

describe('a value that meets a bad line', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  /** Each try fails after so many seconds, or for ever; then the line is back. Tells when each has left, and what was heard. */
  async function sendOver(failing: number[], meanwhile = () => {}) {
    const begunAt = Date.now()
    const tries: number[] = []
    // The failure is turned into its message at once, as it comes while the clock is being moved
    // and nobody awaits `save` yet.
    const save = sendRepeatable('leave 1', async () => {
      tries.push(Math.round((Date.now() - begunAt) / 1000))
      const seconds = failing.shift()
      if (seconds === undefined) return 'saved'
      await pause(seconds * 1000)
      return silence()
    }).catch((failure: Error) => failure.message)
    // Half a second falls into the first pause after an immediate failure, or into a first try
    // that takes 20 seconds.
    await jest.advanceTimersByTimeAsync(500)
    meanwhile()
    await jest.advanceTimersByTimeAsync(100_000)
    return [await save, tries]
  }

  // Pauses of 1, 2, 4 and 8 seconds put the tries at 0, 1, 3, 7 and 15; doubled again, the next
  // would leave at 31, past `LAST_TRY`. After 20 silent seconds the second try leaves at 21, which
  // `OUT_OF_DATE` allows, but a third would leave after 41.
  test.each<[string, failing: number[], heard: string, tries: number[]]>([
    ['cut once', [0], 'saved', [0, 1]],
    ['cut for ten seconds', [0, 0, 0, 0], 'saved', [0, 1, 3, 7, 15]],
    ['cut for good', Array(9).fill(0), NO_ANSWER, [0, 1, 3, 7, 15]],
    ['silent once', [20], 'saved', [0, 21]],
    ['silent for good', [20, 20, 20], NO_ANSWER, [0, 21]],
  ])('is sent again when the line is %s', async (_, failing, heard, tries) => {
    expect(await sendOver(failing)).toEqual([heard, tries])
  })

  test('isn’t sent again after a night: others may have changed it since', async () => {
    const sleep = () => jest.setSystemTime(Date.now() + 8 * 3_600_000)
    expect(await sendOver([20], sleep)).toEqual([NO_ANSWER, [0]])
  })

  test('isn’t sent again once its session has ended in the pause', async () => {
    beginSession()
    // The repetition was already granted when the session ends, so `requireSession` stops it, and
    // its message is heard instead of the silence.
    expect(await sendOver([0], endSession)).toEqual(['Your session has expired. Please, sign in again', [0]])
  })
})
