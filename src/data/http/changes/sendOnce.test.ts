import { pause } from '@/core/network'

import { HttpError, NO_ANSWER } from '../HttpError'
import { beginSession, endSession } from '../session'

import { deleteOnce, sendOnce, sendRepeatable } from './sendOnce'

const silence = (): Promise<never> =>
  Promise.reject(new HttpError(NO_ANSWER, { method: 'POST', url: '/x', session: 0 }))
const refusal = () => Promise.reject(['taken'])

test('a change that has arrived after all has succeeded', async () => {
  await expect(sendOnce('approve 1', silence, async () => 'approved')).resolves.toBe('approved')
})

test('while nobody can tell, the next press looks for what was sent first before it sends again', async () => {
  const send = jest.fn(silence)
  let isLineBack = false
  const findFirst = async () => (isLineBack ? 'the first' : silence())
  await expect(sendOnce('thanks', send, findFirst)).rejects.toThrow('No answer in time')
  await expect(sendOnce('thanks', send, async () => 'another')).rejects.toThrow('No answer in time')
  expect(send).toHaveBeenCalledTimes(1)

  isLineBack = true
  await expect(sendOnce('thanks', send, async () => undefined)).resolves.toBe('the first')
  expect(send).toHaveBeenCalledTimes(1)
})

test('a press while one runs joins it, be it from a screen that was opened anew; the next one sends again', async () => {
  const deletion = jest.fn(async () => true)
  const press = () => sendOnce('no request 1', deletion, refusal)
  await Promise.all([press(), press()])
  expect(deletion).toHaveBeenCalledTimes(1)
  await press()
  expect(deletion).toHaveBeenCalledTimes(2)
})

test('a refusal is passed on at once, and looks for nothing', async () => {
  const find = jest.fn()
  await expect(sendOnce('approve 2', refusal, find)).rejects.toEqual(['taken'])
  expect(find).not.toHaveBeenCalled()
})

test('silence about a deletion is asked once more, and what is gone is deleted', async () => {
  const gone = () => Promise.reject(Object.assign(new Error(), { statusCode: 404 }))
  const answers = [silence, gone]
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
    const save = sendRepeatable('leave 1', async () => {
      tries.push(Math.round((Date.now() - begunAt) / 1000))
      const seconds = failing.shift()
      if (seconds === undefined) return 'saved'
      await pause(seconds * 1000)
      return silence()
    }).catch((failure: Error) => failure.message)
    await jest.advanceTimersByTimeAsync(500)
    meanwhile()
    await jest.advanceTimersByTimeAsync(100_000)
    return [await save, tries]
  }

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
    expect(await sendOver([0], endSession)).toEqual(['Your session has expired. Please, sign in again', [0]])
  })
})

test('once the session has ended, nothing is sent for it any more: the next person would do it', async () => {
  const endDuring = (answer: () => Promise<undefined>) => async () => {
    endSession()
    return answer()
  }
  const deletion = jest.fn(endDuring(silence))
  await expect(deleteOnce('leave 1', deletion)).rejects.toThrow(NO_ANSWER)

  const approval = jest.fn(silence)
  let find: () => Promise<undefined> = silence
  const findFirst = () => find()
  await expect(sendOnce('approve 3', approval, findFirst)).rejects.toThrow(NO_ANSWER)
  find = endDuring(async () => undefined)
  await expect(sendOnce('approve 3', approval, findFirst)).rejects.toThrow('Your session has expired')
  expect([deletion, approval].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
})
