/*
 * Checks the sending of drafts: blank words and a second send meanwhile are turned down, a failure
 * keeps the words, and a success clears them.
 */
import { resetAllSingletonCollections } from '@/core/state'

import { commentDrafts } from './commentDrafts'

const POST = 7

test('words are sent once, stay after a failure, and go after a success', async () => {
  const drafts = commentDrafts()
  const send = jest.fn<Promise<boolean>, [string]>()
  drafts.set(POST, '  ')
  expect(await drafts.send(POST, send)).toBeUndefined()
  drafts.set(POST, 'Well done!')

  send.mockRejectedValueOnce(new Error('no line'))
  await expect(drafts.send(POST, send)).rejects.toThrow('no line')
  expect(drafts.get(POST)).toBe('Well done!')

  send.mockResolvedValue(true)
  // The second call comes while the first is under way, so it gets undefined. The two calls
  // counted are the failed one and the first of these.
  const answers = await Promise.all([drafts.send(POST, send), drafts.send(POST, send)])
  expect(answers).toEqual([true, undefined])
  expect(send).toHaveBeenCalledTimes(2)
  expect(drafts.get(POST)).toBe('')
})

test('an answer that comes after a sign-out leaves the next person’s words alone', async () => {
  const drafts = commentDrafts()
  drafts.set(POST, 'Hers')
  // Takes the promise's resolve, so that the test can let the answer come after the reset.
  let answer = (_isSent: boolean) => {}
  const sending = drafts.send(POST, () => new Promise(resolve => (answer = resolve)))
  await resetAllSingletonCollections()
  drafts.set(POST, 'His')
  answer(true)
  await sending
  expect(drafts.get(POST)).toBe('His')
})
