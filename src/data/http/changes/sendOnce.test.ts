import { HttpError, NO_ANSWER } from '../HttpError'
import { endSession } from '../session'

import { sendOnce } from './sendOnce'
import { deleteOnce } from './sendRepeatable'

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
  // This finder would report `another`, yet the press fails: the finder of the first press is
  // asked, and the line is still down for that one.
  await expect(sendOnce('thanks', send, async () => 'another')).rejects.toThrow('No answer in time')
  expect(send).toHaveBeenCalledTimes(1)

  isLineBack = true
  await expect(sendOnce('thanks', send, async () => undefined)).resolves.toBe('the first')
  expect(send).toHaveBeenCalledTimes(1)
})

test('a press while one runs joins it, be it from a screen that was opened anew; the next one sends again', async () => {
  const deletion = jest.fn(async () => true)
  // The finder would reject if it were asked, so these presses succeed only as long as no search
  // takes place.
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

test('once the session has ended, nothing is sent for it any more: the next person would do it', async () => {
  const endDuring = (answer: () => Promise<undefined>) => async () => {
    endSession()
    return answer()
  }
  const deletion = jest.fn(endDuring(silence))
  // `deleteOnce` would repeat after silence, but the session ended during the first try, so the
  // silence itself is passed on.
  await expect(deleteOnce('leave 1', deletion)).rejects.toThrow(NO_ANSWER)

  const approval = jest.fn(silence)
  let find: () => Promise<undefined> = silence
  const findFirst = () => find()
  await expect(sendOnce('approve 3', approval, findFirst)).rejects.toThrow(NO_ANSWER)
  // The search now says that nothing has arrived, which would clear the way for sending again; the
  // session ends during that search, so the approval stays at one call.
  find = endDuring(async () => undefined)
  await expect(sendOnce('approve 3', approval, findFirst)).rejects.toThrow('Your session has expired')
  expect([deletion, approval].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
})
