/*
 * Runs the watcher on fake timers and a mocked `fetch`, with a plain emitter in place of the
 * device's line. The steps of the first test build on each other: each sets up an answer, sets off
 * a question, moves the clock and compares everything told so far.
 */
import { createEmitter } from '../emitter'
import { createReachability } from './createReachability'

const line = createEmitter()
const { watch, refresh } = createReachability(line.addListener)

/**
 * No time passes, but promises that are already settled get to run their callbacks.
 */
const settled = () => jest.advanceTimersByTimeAsync(0)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('tells every answer, asks on while there is none, and falls silent in the end', async () => {
  const ask = jest.spyOn(globalThis, 'fetch')
  const results: boolean[] = []

  ask.mockResolvedValueOnce(new Response(null, { status: 503 }))
  const end = watch('https://api.test/livez', isReachable => results.push(isReachable))
  await settled()
  expect(results).toEqual([true])
  await jest.advanceTimersByTimeAsync(60_000)
  expect(results).toEqual([true]) // an answer is not asked for again

  ask.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  refresh()
  refresh() // every lost request does so
  await jest.advanceTimersByTimeAsync(60_000)
  expect(results).toEqual([true, true]) // one lost question is no lost line

  results.length = 1
  ask.mockRejectedValue(new TypeError('Failed to fetch'))
  line.emit()
  // The first loss goes untold; the question a second later is lost as well and tells false.
  await jest.advanceTimersByTimeAsync(1_000)
  expect(results).toEqual([true, false])
  await jest.advanceTimersByTimeAsync(5_000)
  expect(results).toEqual([true, false, false])

  ask.mockResolvedValue(new Response())
  refresh() // what is lost meanwhile tells nothing new
  await settled()
  expect(results).toEqual([true, false, false])
  await jest.advanceTimersByTimeAsync(5_000)
  // The retry has just been answered, so this refresh counts again and adds the second true.
  refresh()
  await settled()
  expect(results).toEqual([true, false, false, true, true])

  end()
  refresh()
  line.emit()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(results).toHaveLength(5)
})

test('a question without an answer is one without a line', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_address, options) =>
        new Promise((_resolve, reject) =>
          options?.signal?.addEventListener('abort', () => reject(new Error())),
        ),
    )
  const results: boolean[] = []
  const end = watch('https://api.test/livez', isReachable => results.push(isReachable))
  await jest.advanceTimersByTimeAsync(19_999)
  expect(results).toEqual([]) // a slow platform may still answer
  // At 20,000 ms the watcher aborts its question. Such a silence decides alone, without a second
  // question.
  await jest.advanceTimersByTimeAsync(1)
  expect(results).toEqual([false])
  end()
})
