/*
 * Drives `sessionFetch` against a scripted `fetch` on a fake clock, so that seconds of waiting
 * pass at once and can be measured exactly. `openLine` gives the nth request the nth fate and
 * tracks which requests are still open; `hear` turns the outcome into text and elapsed seconds.
 * Where waiting is involved, the call is started first, then the clock is moved, and the result is
 * awaited last.
 */
import { pause } from '@/core/network'

import { beginSession, endSession, sessionFetch } from '.'

/** What becomes of one request: an answer's status, "cut" or "silent"; before it, how many seconds that takes. */
type Fate = number | 'cut' | 'silent' | readonly [seconds: number, fate: number | 'cut']

/** A line on which each request has its fate. */
function openLine(fates: readonly Fate[]) {
  const open = new Set<number>()
  const ask = jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, options) => {
    // The mock records a call before it runs this, so the first request is number 1 and reads
    // `fates[0]`.
    const number = ask.mock.calls.length
    open.add(number)
    // An abort takes the request out of the set but doesn't settle its promise; a silent one can
    // leave the set in no other way.
    options?.signal?.addEventListener('abort', () => open.delete(number))
    const fate = fates[number - 1] ?? 'silent'
    const [seconds, end] = typeof fate === 'object' ? fate : [0, fate]
    if (seconds) await pause(seconds * 1000)
    if (end === 'silent') return new Promise<never>(() => {})
    open.delete(number)
    if (end === 'cut') throw new TypeError('Failed to fetch')
    return new Response(String(number), { status: end })
  })
  return { ask, open }
}

/** What the caller hears, and after how many seconds. */
async function hear(init?: Parameters<typeof sessionFetch>[1]) {
  const begun = Date.now()
  const outcome = await sessionFetch('https://api.test/graphql', { isQuestion: true, ...init }).then(
    async answer => `${answer.status} from ${await answer.text()}`,
    (error: Error) => error.message,
  )
  return [outcome, (Date.now() - begun) / 1000]
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

// Both rows that end in silence stop at 20 seconds, though their second requests leave at 1 and at
// 10: the limit counts from the start of the call.
test.each<[string, Fate[], heard: string, after: number, sent: number]>([
  ['a good line', [200], '200 from 1', 0, 1],
  ['a slow one', [[9, 200]], '200 from 1', 9, 1],
  ['one cut', ['cut', 200], '200 from 2', 1, 2],
  ['a gateway without anybody behind it', [503, 200], '200 from 2', 1, 2],
  ['two cuts', ['cut', 'cut'], 'Network Error', 1, 2],
  ['a gateway that finds nobody', [502, 504], '504 from 2', 1, 2],
  ['one silence', ['silent', 200], '200 from 2', 10, 2],
  ['an answer that is slower than patience', [[12, 200]], '200 from 1', 12, 2],
  ['the same, while the second one is cut', [[12, 200], 'cut'], '200 from 1', 12, 2],
  ['silence after a cut', ['cut'], 'No answer in time', 20, 2],
  ['nothing but silence', [], 'No answer in time', 20, 2],
  ['a refusal', [403], '403 from 1', 0, 1],
  ['a refusal of the second', ['cut', 403], '403 from 2', 1, 2],
  ['a platform that broke down', [500], '500 from 1', 0, 1],
])('%s', async (_, fates, heard, after, sent) => {
  const { ask, open } = openLine(fates)
  const caller = hear()
  await jest.advanceTimersByTimeAsync(30_000)
  expect([await caller, ask.mock.calls.length]).toEqual([[heard, after], sent])
  expect([open.size, jest.getTimerCount()]).toEqual([0, 0]) // nothing goes on that nobody waits for
})

test.each<[string, Fate, meanwhile: (caller: AbortController) => void, heard: string]>([
  ['the session has ended after a cut', 'cut', endSession, 'Network Error'],
  ['the session has ended in silence', 'silent', endSession, 'No answer in time'],
  ['nobody waits any more', 'cut', caller => caller.abort(), 'Network Error'],
])('no second question once %s', async (_, fate, meanwhile, heard) => {
  beginSession()
  const { ask } = openLine([fate, 200])
  const controller = new AbortController()
  const caller = hear({ signal: controller.signal })
  // Half a second falls within the one-second pause after a cut, and within the patience for a
  // silent line, so the event comes before a second question would leave.
  await jest.advanceTimersByTimeAsync(500)
  meanwhile(controller)
  await jest.advanceTimersByTimeAsync(30_000)
  expect([(await caller)[0], ask.mock.calls.length]).toEqual([heard, 1])
})

test('a change goes out once', async () => {
  const { ask } = openLine(['cut', 200])
  // The clock stands still here, so a pause before another try would leave this await hanging.
  expect(await hear({ isQuestion: false })).toEqual(['Network Error', 0])
  expect(ask).toHaveBeenCalledTimes(1)
})

test('an answer that has begun is waited for: a second one would take half of a narrow line', async () => {
  const { ask } = openLine([])
  const answer = new Response()
  // The head arrives at once and the body takes 15 seconds, longer than the 10 that silence is
  // allowed. The answer has begun by then, so `askTwice` waits for the first.
  jest.spyOn(answer, 'text').mockImplementation(() => pause(15_000).then(() => 'a long list'))
  ask.mockResolvedValue(answer)
  const caller = hear()
  await jest.advanceTimersByTimeAsync(30_000)
  expect([await caller, ask.mock.calls.length]).toEqual([['200 from a long list', 15], 1])
})
