/*
 * Checks the order of runs with a task whose promises the test settles by hand, including that a
 * failed run doesn't hold up the one queued behind it.
 */
import { oneAtATime } from './oneAtATime'

test('whoever asks anew gets a run that began after the question, and never two at once', async () => {
  const runs: { end: () => void; fail: () => void }[] = []
  const { anew, soon } = oneAtATime(
    () =>
      new Promise((resolve, reject) => runs.push({ end: resolve, fail: () => reject(new Error('down')) })),
  )
  const first = soon()
  expect(soon()).toBe(first)
  const second = anew()
  expect(anew()).toBe(second)
  expect(runs).toHaveLength(1)

  runs[0]?.fail()
  await expect(first).rejects.toThrow('down')
  // Gives the queued steps a turn, so that the second run has begun.
  await new Promise(process.nextTick)
  expect(runs).toHaveLength(2)
  expect(soon()).not.toBe(first)

  runs[1]?.end()
  await second
  void anew()
  expect(runs).toHaveLength(3)
})
