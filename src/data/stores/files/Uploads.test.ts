/*
 * Follows uploads from `track` to their end, by an answer, a failure or a reset, and checks which
 * names still count as on their way.
 */
import { Uploads } from '.'

const old = { id: 1, filename: 'Passport.png' }

test('a file shows as on its way until it is on the list, whatever else has its name there', async () => {
  const uploads = new Uploads()
  // Replaced as soon as `track` calls the sender, which happens before it first waits, so the
  // upload is already running at the next check.
  let answer = () => {}
  const sending = uploads.track({ place: 7, names: ['Passport.png'], known: [old] }, () => {
    return new Promise<void>(resolve => (answer = resolve))
  })
  expect([uploads.to(7, [old]), uploads.to(8, [old])]).toEqual([['Passport.png'], []])
  expect(uploads.to(7, [old, { id: 2, filename: 'Passport.png' }])).toEqual([]) // its answer is still to come
  answer()
  await sending
  expect(uploads.isRunning(7)).toBe(false)
})

test('a file that fails isn’t on its way any more, and the next person begins without any', async () => {
  const uploads = new Uploads()
  const fail = () =>
    uploads.track({ place: 7, names: ['Passport.png'] }, () => Promise.reject(new Error('No')))
  await expect(fail()).rejects.toThrow('No')
  expect(uploads.isRunning(7)).toBe(false)
  // This promise never settles, so only the reset can end the upload.
  void uploads.track({ place: 7, names: ['Passport.png'] }, () => new Promise(() => {}))
  uploads.reset()
  expect(uploads.isRunning(7)).toBe(false)
})
