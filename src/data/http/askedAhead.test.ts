/*
 * Counts how often the question runs, so that the number given out tells which asking it came
 * from.
 */
import { askedAhead, beginSession, endSession } from '.'

test('an answer that was asked for ahead is given out once, and never to the next person', async () => {
  let asked = 0
  const question = askedAhead(async () => ++asked)
  question.askAhead()
  expect([await question.ask(), await question.ask()]).toEqual([1, 2])

  question.askAhead() // too late for the first screen, and out of date for the next
  expect(await question.ask()).toBe(3)

  endSession()
  beginSession()
  question.askAhead()
  endSession()
  beginSession()
  // The fourth answer was held for the session that has ended, so it is dropped and a fifth asked
  // for.
  expect(await question.ask()).toBe(5)
})

test('an answer that has lain for too long is asked for again', async () => {
  jest.useFakeTimers()
  let asked = 0
  const question = askedAhead(async () => ++asked)
  question.askAhead()
  jest.setSystemTime(Date.now() + 60_000)
  expect(await question.ask()).toBe(2)
})
