/*
 * Checks how tests steer the sandbox: rules that decide the next answers, the request log, the
 * clock, the switches and the reset, and also who may call it at all. One server runs for the
 * whole file and is reset before each test, which signs everybody out, so each test that needs a
 * session signs in again. Rules are queued through `next`, ordinary calls then use them up, and
 * the log or a later read shows what really happened.
 */
import { get, type OutgoingHttpHeaders } from 'node:http'
import { MutateEmployeeDocument } from '@/data/graphql/generated/operations/MutateEmployee'
import { MarkInboxNotificationAsReadDocument } from '@/data/graphql/generated/operations/MarkInboxNotificationAsRead'
import { ReporteeEmployeeIdsDocument } from '@/data/graphql/generated/operations/ReporteeEmployeeIds'
import { createSandbox, type Sandbox } from './index'
import { client, control, signIn } from './testClient'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

/**
 * Sends all rules in one call as an array, and hands back the answer so that a refused rule can be
 * checked.
 */
const next = (...faults: object[]) => control(sandbox.url, 'POST', '/next', faults)

test('decided answers come in the order of their rules, each as often as it says, and then the true one', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  await next(
    { path: '/features', status: 503, times: 2 },
    { path: '/features', body: [] },
    { path: '/accesses/*', method: 'delete', status: 500 },
  )
  const statuses = []
  for (let index = 0; index < 4; index++) statuses.push((await baker.get('/features')).status)
  // The first rule serves two calls and the second one more. It names no status, so its empty list
  // comes with a 200, as does the true answer in the fourth call.
  expect(statuses).toEqual([503, 503, 200, 200])
  // The decided body was an empty list, so a long one proves that the rules for this path are used
  // up.
  expect((await baker.get('/features')).body.length).toBeGreaterThan(10)
  expect((await baker.get('/accesses/me')).status).toBe(200) // another method

  await next({ status: 500 })
  await control(sandbox.url, 'DELETE', '/next')
  expect((await baker.get('/features')).status).toBe(200)
  // The misspelt name is refused when the rule is handed in, before it could be queued.
  expect(await next({ pathh: '/features' })).toEqual({ error: 'A rule has no "pathh"' })
})

test('a connection can be dropped, and an answer can be late', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  await next({ path: '/livez', drop: true }, { path: '/livez', delay: 150 })
  // The first call uses up the rule that drops; the next one meets only the delay.
  await expect(baker.get('/livez')).rejects.toThrow()
  const start = performance.now()
  expect((await baker.get('/livez')).body).toEqual({ status: 'ok' })
  // The bound lies a little under the 150 ms of the rule, so that the rounding of timers can't
  // fail the test.
  expect(performance.now() - start).toBeGreaterThan(140)
})

test('what a rule keeps waiting goes on once the rules are lifted', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  // `delay` waits before the call is carried out, `hold` keeps back an answer that is already
  // made. Either would last a minute here if it weren't lifted.
  await next({ path: '/livez', delay: 60_000 }, { path: '/features', hold: 60_000 })
  const answers = [baker.get('/livez'), baker.get('/features')]
  const isAnswered = jest.fn()
  void Promise.race(answers).then(isAnswered)
  // A full round trip on a path without a rule gives the other two the time to be answered, if
  // nothing kept them.
  await baker.get('/accesses/me')
  expect(isAnswered).not.toHaveBeenCalled()
  await control(sandbox.url, 'DELETE', '/next')
  expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([200, 200])
})

test('what its sender has given up never happens, and what was done can lose its answer', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  const names = async () =>
    (await baker.get('/documents')).body.map(({ filename }: { filename: string }) => filename)
  const before = await names()
  // Builds a new form for each name, so that the two uploads can be told apart in the list of
  // documents.
  const file = (filename: string) => {
    const form = new FormData()
    form.append('filename', filename)
    form.append('file', new Blob(['flour']), filename)
    return form
  }
  await next(
    { method: 'post', path: '/documents', delay: 60_000 },
    { method: 'post', path: '/documents', lose: true },
  )
  const { headers } = baker
  const sender = new AbortController()
  // A plain `fetch`, because this call needs a signal by which it can be given up.
  const given = fetch(`${sandbox.url}/platform/documents`, {
    method: 'POST',
    headers,
    body: file('a.txt'),
    signal: sender.signal,
  })
  // Control calls don't show up in the log, so asking for it doesn't push the upload from the last
  // place.
  const readLast = async () => (await control(sandbox.url, 'GET', '/requests')).at(-1)
  while ((await readLast()).method !== 'POST'); // it has to be there before it is given up
  sender.abort()
  await expect(given).rejects.toThrow()
  // The delay was used up by `a.txt`, so this upload meets `lose`: the file is stored, and only
  // the answer never arrives.
  await expect(baker.post('/documents', file('b.txt'))).rejects.toThrow()
  await control(sandbox.url, 'DELETE', '/next') // which would let it go on
  // `b.txt` is there although its sender saw an error, and `a.txt` is not, although its rule was
  // lifted. Sorting leaves the order of the list out of it.
  expect((await names()).toSorted()).toEqual([...before, 'b.txt'].toSorted())
})

test('an answer that is held back doesn’t know what has happened since', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  await next({ path: '/employees/me', hold: 100 })
  const early = baker.get('/employees/me')
  // The single rule is taken by the call before, so this one is answered at once and tells the
  // city as it was before the change.
  const { id, city } = (await baker.get('/employees/me')).body
  await baker.graphql(MutateEmployeeDocument, { id, city: 'Elsewhere' })
  // Delivered after the mutation, but still with the old city: the answer was made before it was
  // held back.
  expect((await early).body.city).toBe(city)
  expect((await baker.get('/employees/me')).body.city).toBe('Elsewhere')
})

test('a mutation is refused in its payload, and nothing happens', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  const errors = [
    { type: 'invalid', message: 'No' },
    { field: 'id', messages: ['is wrong'] },
  ]
  await next({ operation: 'MarkInboxNotificationAsRead', errors }, { operation: 'MutateEmployee', errors })
  // The errors have to appear inside the payload of the mutation, at the depth where the app reads
  // them, and not as GraphQL's own top-level errors.
  expect(await baker.graphql(MarkInboxNotificationAsReadDocument, { sinceId: 1 })).toMatchObject({
    data: { notificationsMutations: { markAsReadNotificationsInboxNotification: { errors } } },
  })
  const { id } = (await baker.get('/employees/me')).body
  expect(await baker.graphql(MutateEmployeeDocument, { id, city: 'Elsewhere' })).toMatchObject({
    data: { employeesMutations: { updateEmployeesEmployee: { employee: null } } },
  })
  // Reading the record again shows that the refused mutation was not carried out behind its
  // answer.
  expect((await baker.get('/employees/me')).body.city).toBe('Madrid')
})

test('the log tells what arrived, uploads included', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  // Drops what signing in has logged. `toMatchObject` wants an array of the same length, so any
  // extra entry would fail the comparison below.
  await control(sandbox.url, 'DELETE', '/requests')
  await baker.get('/documents?ids[]=1&ids[]=2&filters[channel]=push')
  await baker.graphql(ReporteeEmployeeIdsDocument)
  const form = new FormData()
  form.append('filename', 'Nómina.txt')
  form.append('file', new Blob(['flour'], { type: 'text/plain' }), 'nómina.txt')
  const document = (await baker.post('/documents', form)).body
  // The address in the answer is relative to `/platform`. This download is also the fourth entry
  // that the log has to hold.
  expect(await (await fetch(`${sandbox.url}/platform${document.file}`)).text()).toBe('flour')

  // Entries come in the order of the calls. The bracketed query has become a list and an object,
  // and the upload is told by its name and size, 5 for the five bytes of "flour".
  expect(await control(sandbox.url, 'GET', '/requests')).toMatchObject([
    {
      method: 'GET',
      path: '/documents',
      query: { ids: ['1', '2'], filters: { channel: 'push' } },
      status: 200,
    },
    { path: '/graphql', operation: 'ReporteeEmployeeIds', variables: {}, status: 200 },
    {
      body: { filename: 'Nómina.txt', file: { filename: 'nómina.txt', size: 5 } },
      headers: { cookie: baker.headers.Cookie },
    },
    { path: document.file.split('?')[0] },
  ])
})

test('a reset forgets what was written, who was signed in and what time it was', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  await control(sandbox.url, 'POST', '/clock', { now: '2030-01-01T00:00:00Z' })
  await control(sandbox.url, 'POST', '/features', {
    flags: { esignature: false },
    modules: { expenses: false },
  })
  const flag = async () =>
    (await baker.get('/features')).body.find(({ id }: { id: string }) => id === 'esignature').enabled
  // Makes sure that the switch had an effect before the reset, as the checks after it would
  // otherwise prove little.
  expect(await flag()).toBe(false)
  expect(sandbox.platform.now().getUTCFullYear()).toBe(2030)

  await control(sandbox.url, 'POST', '/reset')
  // The old cookie is still sent, but the session it names is gone.
  expect((await baker.get('/features')).status).toBe(401)
  // The clock is back on real time; the second of leeway covers the time between the two readings.
  expect(Math.abs(sandbox.platform.now().getTime() - Date.now())).toBeLessThan(1000)
})

test('what nobody has built yet says so by name', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  expect(await baker.get('/unicorns')).toMatchObject({
    status: 501,
    body: { error: "The sandbox can't answer GET /unicorns yet: nobody has built it" },
  })
  // Without a session the same path gives 401, so strangers aren't told what has been built.
  expect((await client(sandbox.url).get('/unicorns')).status).toBe(401)
})

/** `fetch` would choose `Host` itself. Each has a connection of its own: a kept one may just be closing. */
const statusOf = (path: string, headers: OutgoingHttpHeaders = {}, url = sandbox.url) =>
  new Promise<number | undefined>((resolve, reject) => {
    // `resume` throws the body away unread, since only the status matters and an unread body would
    // keep the connection busy.
    get(`${url}${path}`, { headers, agent: false }, answer => resolve(answer.resume().statusCode)).on(
      'error',
      reject,
    )
  })

// The empty case sends no `Origin`, as programs other than browsers do. `null` as text is what a
// browser sends for a page without an origin of its own, and it counts as elsewhere.
test.each([
  [{}, 200],
  [{ Origin: 'http://localhost:8081' }, 200], // a page of the live bundler, or of a second sandbox
  [{ Host: '192.168.1.7:4100', Origin: 'http://192.168.1.7:4100' }, 200], // a phone in the same room
  [{ Origin: 'https://elsewhere.test' }, 403],
  [{ Origin: 'null' }, 403],
  [{ Host: 'elsewhere.test:4100', Origin: 'http://elsewhere.test:4100' }, 403], // a name that leads here for a moment
])('a control call with %j is answered with %d', async (headers, status) => {
  expect(await statusOf('/sandbox/people', headers)).toBe(status)
})

test.each([
  [{ Cookie: 'a=b' }, 400],
  [{ Cookie: 'a=b', Host: '10.0.2.2:4100' }, 403], // an emulator's one origin: only the signature is missing
])('a download with %j is answered with %d', async (headers, status) => {
  expect(await statusOf('/storage/files/1', headers)).toBe(status)
})

test('nobody but this machine reaches it', async () => {
  // Another loopback address. On Linux it leads to this machine too, so a server that listened on
  // all addresses would answer here.
  const elsewhere = sandbox.url.replace('localhost', '127.0.0.2')
  await expect(statusOf('/platform/livez', {}, elsewhere)).rejects.toThrow()
})

test('the log holds no password, however it came', async () => {
  const password = 'Sourdough-2026'
  const stranger = client(sandbox.url)
  await stranger.post('/users/api/sign_in', { user: { email: 'employee@quorvelle.test', password } })
  await stranger.post(`/users/api/sign_in/password_expired?password=${password}`, {
    user: { new_password: password, new_password_confirmation: password },
  })
  const log = await control(sandbox.url, 'GET', '/requests')
  expect(JSON.stringify(log)).not.toContain(password)
  // The empty object matches any entry, but the length still counts: both calls must be logged,
  // the second one with its query and body cleared of the password.
  expect(log).toMatchObject([{ body: { user: { email: 'employee@quorvelle.test' } } }, {}])
})

test('an address that can’t be read is answered like one that leads nowhere', async () => {
  const baker = await signIn(sandbox.url, 'employee')
  // A lone `%` is no valid escape, and decoding it throws. That has to end in an ordinary 404 and
  // not in a failed request.
  expect((await baker.get('/documents/%')).status).toBe(404)
  expect(await statusOf('/web/documents/%')).toBe(200)
  // Compared with a well-formed address of the same shape, so the test holds whatever status that
  // one has.
  expect(await statusOf('/documents/%')).toBe(await statusOf('/documents/7'))
})
