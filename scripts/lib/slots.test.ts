/*
 * Checks the order in which Slots starts its jobs, and that places come back after a failure.
 */
import { Slots } from './slots'

test('heavy jobs wait for room, and light ones do not slip past them', async () => {
  const slots = new Slots(4)
  const log: string[] = []
  const finish: Record<string, () => void> = {}
  const job = (name: string, size: number) =>
    slots.use(size, () => {
      log.push(name)
      return new Promise<void>(resolve => (finish[name] = resolve))
    })
  // Promise callbacks that are waiting run before setImmediate, so whatever has room has started
  // by then.
  const letOthersRun = () => new Promise(resolve => setImmediate(resolve))

  // The first takes 3 of 4 places. The job of size 1 would fit, but stands behind the one of size
  // 2.
  const all = [job('three', 3), job('two', 2), job('one', 1), job('more than there is', 9)]
  await letOthersRun()
  expect(log).toEqual(['three'])

  finish.three?.()
  await letOthersRun()
  expect(log).toEqual(['three', 'two', 'one'])

  finish.two?.()
  finish.one?.()
  await letOthersRun()
  finish['more than there is']?.()
  await Promise.all(all)
  expect(log).toHaveLength(4)
})

test('a job that fails gives its room back', async () => {
  const slots = new Slots(1)
  await expect(slots.use(1, () => Promise.reject(new Error('no')))).rejects.toThrow('no')
  await expect(slots.use(1, () => Promise.resolve('yes'))).resolves.toBe('yes')
})
