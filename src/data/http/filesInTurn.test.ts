/*
 * Sends photos through `sessionFetch`, `httpClient` and `saveOverLatest` over a simulated slow
 * line and checks when they leave and arrive. A fake `fetch` holds back its answers, and an
 * interval on Jest's fake clock hands out one second of line time per second, shared by what is on
 * its way. The tests start requests without awaiting them, move the clock with `pass`, then read
 * `line.log` and `outcomes`.
 */
import { httpClient, isPlatformAway, saveOverLatest, sessionFetch } from '.'
import { beginSession, endSession } from './session'

jest.mock('@/platform/files', () => jest.requireActual('@/platform/files/index.web'))

/** How long a photo of 6 MB takes when it has a line of 0.75 Mbit/s for itself. */
const ONE_PHOTO = 68

const HOME = 'http://localhost'

/** A slow line: what is on its way at the same time shares it. Tells when each request has left, arrived or been given up. */
function startLine() {
  const begunAt = Date.now()
  const onItsWay = new Map<string, { left: number; arrive: () => void }>()
  const line = { isSilent: false, log: [] as string[] }
  const note = (what: string) => line.log.push(`${Math.round((Date.now() - begunAt) / 1000)} ${what}`)

  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    if (String(address).startsWith('data:')) return new Response('a picked file')
    const name = String(address).split('/').at(-1) ?? ''
    const body = init?.body instanceof Uint8Array ? new TextDecoder().decode(init.body) : ''
    const photos = body.match(/filename=/g)?.length ?? 0
    if (name !== 'livez') note(`${name} leaves`)
    return new Promise((resolve, reject) => {
      const arrive = () => {
        onItsWay.delete(name)
        if (name !== 'livez') note(`${name} arrives`)
        resolve(new Response('{}'))
      }
      // A request without files has 0 seconds left and arrives at the next tick. So does `livez`,
      // which the log leaves out.
      onItsWay.set(name, { left: (name === 'huge' ? 5 : photos) * ONE_PHOTO, arrive })
      init?.signal?.addEventListener('abort', () => {
        // `inTime` aborts its signal after an answer, too. `delete` finds nothing then, so an
        // arrival isn't also noted as given up.
        if (onItsWay.delete(name) && name !== 'livez') note(`${name} is given up`)
        reject(new Error('Aborted'))
      })
    })
  })
  setInterval(() => {
    if (line.isSilent) return
    // Two photos side by side lose half a second each per tick and would both take 136 seconds; in
    // turn they take 68 and 136.
    const share = 1 / onItsWay.size
    for (const one of onItsWay.values()) if ((one.left -= share) <= 0) one.arrive()
  }, 1000)
  return line
}

function formOf(photos: number) {
  const form = new FormData()
  form.append('operations', '{}')
  for (let photo = 1; photo <= photos; photo += 1) form.append(`${photo}`, new File(['x'], `${photo}.jpg`))
  return form
}

/**
 * Failures are kept as values, so a `void send(...)` leaves no unhandled rejection. A name may
 * return in a later test, as `send` sets it to `open` again.
 */
const outcomes: Record<string, unknown> = {}
const send = (name: string, photos = 1, init = {}) => {
  outcomes[name] = 'open'
  return sessionFetch(`${HOME}/${name}`, { method: 'POST', body: formOf(photos), ...init }).then(
    () => (outcomes[name] = 'arrived'),
    failure => (outcomes[name] = failure),
  )
}
const sendByRest = (name: string) =>
  httpClient.request({
    method: 'POST',
    url: `${HOME}/${name}`,
    body: { file: { uri: 'data:,', name: 'Photo.jpg', type: 'image/jpeg' } },
  })
/**
 * Sorted as text, so 136 and 204 come before 68.
 */
const timesOf = (what: 'leaves' | 'arrives') => line.log.filter(entry => entry.endsWith(what)).sort()
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)

let line: ReturnType<typeof startLine>
beforeEach(() => {
  jest.useFakeTimers()
  endSession() // nobody waits for what a test before has left on its way
  beginSession()
  line = startLine()
})
afterEach(() => jest.useRealTimers())

test('photos arrive over a slow line, whether they leave at once or in one request', async () => {
  void send('first')
  void send('second')
  void sendByRest('third')
  await pass(210)
  expect(timesOf('arrives')).toEqual(['136 second arrives', '204 third arrives', '68 first arrives'])
  void send('together', 3)
  await pass(210)
  expect(outcomes.together).toBe('arrived')
})

// By itself `huge` needs 5 × 68 = 340 seconds. It is given up earlier, but `livez` answers, so no
// silence is noted and `next` still gets its turn.
test('a photo that is too large for the line keeps none of the others from arriving', async () => {
  void send('huge')
  void send('next')
  await pass(270)
  expect(isPlatformAway(outcomes.huge)).toBe(true)
  expect(outcomes.next).toBe('arrived')
})

test('where the platform falls silent, nobody waits for minutes after minutes, and what waited isn’t sent', async () => {
  void send('receipts', 3)
  void send('paper')
  await pass(10)
  line.isSilent = true
  // Three files would have three times `LONGEST_TRANSFER`, but when the first of these is over,
  // `livez` stays unanswered, too. `paper` then fails with the same failure, before any `fetch`.
  await pass(191)
  expect([outcomes.receipts, outcomes.paper].map(isPlatformAway)).toEqual([true, true])
  expect(line.log).toEqual(['0 receipts leaves', '200 receipts is given up'])

  line.isSilent = false
  // Queued after that silence was noted, this one takes it as its starting point and may leave.
  void send('paper')
  await pass(70)
  expect(outcomes.paper).toBe('arrived')
})

test('what can’t wait for others doesn’t: a request without files, or with a limit of its own', async () => {
  void send('receipt')
  void send('profile', 1, { limit: 300_000 })
  void httpClient.request({ method: 'POST', url: `${HOME}/clock_in`, body: { now: true } })
  await pass(1)
  expect(timesOf('leaves')).toEqual(['0 clock_in leaves', '0 profile leaves', '0 receipt leaves'])
})

test('the next person has the line for themselves, and nothing that waits is sent for them or once it was given up', async () => {
  const patience = new AbortController()
  void send('receipt')
  void send('given up', 1, { signal: patience.signal })
  void send('left behind')
  patience.abort()
  await pass(10)
  endSession()
  beginSession()
  // Its queue bears the new session's number, so it leaves at second 10 and arrives at 10 + 68 =
  // 78.
  void send('of the next person')
  await pass(200)
  expect(line.log).toEqual([
    '0 receipt leaves',
    '10 receipt is given up',
    '10 of the next person leaves',
    '78 of the next person arrives',
  ])
  expect(outcomes['left behind']).toMatchObject({ name: 'Refusal' })
})

test('what is saved over the latest is read and written when its turn has come', async () => {
  const steps: string[] = []
  const note = (step: string) => steps.push(`${step} after "${line.log.at(-1)}"`)
  void send('photo')
  void saveOverLatest({
    follow: async () => !note('follows'),
    send: async () => {
      note('is written')
      await send('expense')
    },
    isAwaited: () => true,
    carriesFiles: true,
  })
  await pass(10)
  // Joins the queue behind the save's first turn, which comes at 68. The save then finds the queue
  // taken again and waits until 136 before it reads.
  void send('paper')
  await pass(200)
  expect(steps).toEqual(['follows after "136 paper arrives"', 'is written after "136 paper arrives"'])
  expect(outcomes.expense).toBe('arrived')
})
