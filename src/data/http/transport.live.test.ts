/*
 * Runs `httpClient` and `sessionFetch` against real servers on localhost: `home` plays the
 * session's platform, `files` another origin, which it is by its port alone. The hosts record what
 * reaches them, and the tests check these records, the stored cookies, the answers and the calls
 * of `onUnauthorized`. The interceptors are installed once on the shared `httpClient`. Session
 * number, cookies and mock outlive a test, so `beforeEach` brings them back to a signed-in start.
 * The endpoint is set once `home` listens, since `isHome` decides by it who gets credentials.
 */
import { once } from 'node:events'
import { createServer, type IncomingHttpHeaders, type RequestListener } from 'node:http'
import type { AddressInfo } from 'node:net'

import { waitFor } from '@testing-library/react-native'
import busboy from 'busboy'
import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import { getQuorvelleCookies, removeQuorvelleCookies, setQuorvelleCookies } from '@/core/storage'
import { cookies } from '@/platform/cookies'
import { reachability } from '@/platform/reachability'

import {
  beginSession,
  endSession,
  hasSucceeded,
  HttpClient,
  httpClient,
  HttpError,
  isNetworkError,
  isPlatformAway,
  saveCookiesFromCookieManager,
  sessionFetch,
  setupHttpRequestInterceptor,
  setUpHttpInterceptor,
} from '.'

jest.mock('@/platform/files', () => jest.requireActual('@/platform/files/index.web'))

interface Received {
  call: string
  headers: IncomingHttpHeaders
  body: string
}

/** A host that answers as told and remembers what it was sent. */
async function startHost(answers: Record<string, RequestListener>) {
  const received: Received[] = []
  const server = createServer(async (request, response) => {
    const chunks: Buffer[] = []
    // The body is read to its end and noted before the answer goes out, so whoever has the answer
    // finds the request in `received`.
    for await (const chunk of request) chunks.push(chunk)
    // The table knows paths without a query: `/private?id=7` is answered as `/private`. A path
    // that it doesn't know gets `{}`.
    const { pathname } = new URL(request.url ?? '', 'http://host')
    received.push({
      call: `${request.method} ${request.url}`,
      headers: request.headers,
      body: Buffer.concat(chunks).toString(),
    })
    const answer = answers[pathname]
    if (answer) answer(request, response)
    else response.end('{}')
  })
  await new Promise<void>(resolve => server.listen(0, resolve))
  const { port } = server.address() as AddressInfo
  const close = () => {
    server.close()
    server.closeAllConnections()
  }
  return { url: `http://localhost:${port}`, received, close }
}

/** Name, file name and content of each part, as a platform reads them. */
async function readForm({ headers, body }: Received) {
  const parts: [name: string, filename: string | undefined, value: string][] = []
  // busboy takes file names for Latin-1 unless told otherwise, which would spoil the ä of `März`.
  const form = busboy({ headers, defParamCharset: 'utf8' })
  form.on('field', (name, value) => parts.push([name, undefined, value]))
  form.on('file', (name, content, { filename }) => {
    content.on('data', (chunk: Buffer) => parts.push([name, filename, chunk.toString()]))
  })
  form.end(body)
  await once(form, 'close')
  return parts
}

/**
 * The location is a function because `/back` is set up before `home` has an address. The redirect
 * sets a cookie as well, whichever host sends it.
 */
const redirectTo =
  (location: () => string, status = 302): RequestListener =>
  (_, response) =>
    response
      .writeHead(status, { Location: location(), 'Set-Cookie': '_quorvelle_session_v2=on-the-way; path=/' })
      .end()
const setting =
  (...cookies: string[]): RequestListener =>
  (_, response) =>
    response.writeHead(200, { 'Set-Cookie': cookies }).end('{}')
const refusing: RequestListener = (_, response) => response.writeHead(401).end('{"error":"Sign in first"}')

/**
 * Addresses whose connection has closed. Nothing empties the list, so the test that expects
 * exactly two `/silent` must run before the one of `/endless-file`.
 */
const hungUp: unknown[] = []
let home: Awaited<ReturnType<typeof startHost>>
let files: Awaited<ReturnType<typeof startHost>>
const onUnauthorized = jest.fn(async () => {})
const session = { _quorvelle_session_v2: '_quorvelle_session_v2=abc', _quorvelle_data: '_quorvelle_data=def' }

beforeAll(async () => {
  files = await startHost({
    '/private': refusing,
    '/foreign': setting('_quorvelle_session_v2=stolen; path=/'),
    '/back': redirectTo(() => `${home.url}/here`),
  })
  home = await startHost({
    '/download': redirectTo(() => `${files.url}/foreign?signature=1`),
    '/away': redirectTo(() => `${files.url}/foreign`, 307),
    '/moved': redirectTo(() => '/here', 307),
    '/done': redirectTo(() => '/here', 303),
    '/endless': redirectTo(() => '/endless'),
    '/both': setting(
      '_quorvelle_session_v2=new; path=/; expires=Thu, 01 Jan 2030 00:00:00 GMT',
      '_quorvelle_data=newer; HttpOnly',
    ),
    '/one': setting('_quorvelle_session_v2=only; path=/'),
    '/emptied': setting('_quorvelle_session_v2=; path=/', '_quorvelle_data=; path=/'),
    '/balancer': setting('route=7; path=/'),
    '/private': refusing,
    '/sessions': refusing,
    '/broken': (_, response) => response.writeHead(500).end('{"error":"Oops"}'),
    '/cut': request => request.socket.destroy(),
    '/silent': request => void request.socket.on('close', () => hungUp.push(request.url)),
    '/endless-file': (request, response) => {
      request.socket.on('close', () => hungUp.push(request.url))
      response.writeHead(200).write('%PDF')
    },
    '/half': (request, response) => {
      // Promises 100 bytes and sends 8.
      response.writeHead(200, { 'Content-Length': 100 }).write('{"data":')
      // The delay lets the head arrive first, so that it is the reading of the body that fails and
      // not the request.
      setTimeout(() => request.socket.destroy(), 20)
    },
    '/half-as-phones-have-it': (_, response) => response.end('{"data":{"leaves":[{"id":1},'),
    '/page': (_, response) => response.end('\n<html>Welcome to our hotel</html>'),
    '/page-of-failure': (_, response) => response.writeHead(401).end('<html>Sign in first</html>'),
    '/word': (_, response) => response.end('OK'),
    '/nothing': (_, response) => response.end(),
  })
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = { apiEndpoint: home.url }
  })
  setupHttpRequestInterceptor()
  setUpHttpInterceptor(onUnauthorized)
})

beforeEach(async () => {
  // Emptied in place, as the hosts go on pushing into these same arrays.
  home.received.length = files.received.length = 0
  onUnauthorized.mockReset()
  // Starts a new number only after a test that has ended the session; otherwise it changes
  // nothing.
  beginSession()
  await setQuorvelleCookies(session)
})

afterAll(() => {
  home.close()
  files.close()
})

const get = (url: string, headers = {}) => httpClient.request({ method: 'GET', url, headers })

describe('what a request carries', () => {
  test('the stored session, joined in its order; the header is there even without one', async () => {
    // The interceptor drops the caller's own cookie, in whatever case its name is written, for the
    // stored ones.
    await get(`${home.url}/here`, { cookie: 'mine=1' })
    // Null clears this one cookie and leaves the other stored.
    await setQuorvelleCookies({ _quorvelle_session_v2: null })
    await get(`${home.url}/here`)
    await removeQuorvelleCookies()
    await get(`${home.url}/here`)
    expect(home.received.map(({ headers }) => headers.cookie)).toEqual([
      '_quorvelle_session_v2=abc; _quorvelle_data=def',
      '_quorvelle_data=def',
      '',
    ])
  })

  test('no credentials to another origin, neither at once nor by a redirect; the final address is kept', async () => {
    const headers = { Authorization: 'Bearer secret', 'X-Quorvelle-Origin': 'mobile' }
    await get(`${files.url}/direct`, headers)
    const { url } = await get(`${home.url}/download`, headers)
    // `sessionFetch` has its cookie from the caller, so `a=b` goes to `home` as it is, and is
    // dropped at the redirect.
    await sessionFetch(`${home.url}/download`, { headers: { ...headers, Cookie: 'a=b' } })

    expect(url).toBe(`${files.url}/foreign?signature=1`)
    expect(files.received).toHaveLength(3)
    for (const { headers } of files.received) {
      expect(headers).toMatchObject({ 'x-quorvelle-origin': 'mobile' })
      expect(headers).not.toHaveProperty('cookie')
      expect(headers).not.toHaveProperty('authorization')
    }
    expect(home.received.map(({ headers }) => headers.authorization)).toEqual([
      'Bearer secret',
      'Bearer secret',
    ])
    expect(home.received[1]?.headers.cookie).toBe('a=b')
  })

  test('a session of another platform goes there, and by no redirect to the one of now', async () => {
    // For this client `files` is home, so the redirect to the platform of now is the one that
    // leaves home and loses the cookie.
    const client = new HttpClient({ credentials: 'omit', home: files.url })
    await client.request({ method: 'GET', url: `${files.url}/back`, headers: { Cookie: 'a=b' } })
    expect([files, home].map(({ received }) => received[0]?.headers.cookie)).toEqual(['a=b', undefined])
  })

  test('what only the platform may read follows no redirect away from it', async () => {
    const post = (path: string) =>
      httpClient.request({
        method: 'POST',
        url: `${home.url}${path}`,
        body: { password: 'x' },
        staysHome: true,
      })
    await expect(post('/away')).rejects.toThrow('Redirected away')
    // A 307 repeats method and body, so following it would have handed the password to the other
    // host.
    expect(files.received).toEqual([])
    await post('/moved')
    expect(home.received.at(-1)?.body.toString()).toBe('{"password":"x"}')
  })

  test('a body as JSON, or as a form with the file in it; redirects repeat it only when they must', async () => {
    const file = { uri: 'data:text/plain,Hello', name: 'Rechnung März "neu".pdf', type: 'text/plain' }
    // `null` leaves no field in a form. A list of plain values gets `ids[]` for each item, a list
    // of objects a number for each: `taxes[0][name]`.
    const body = { file, ids: [1, 2], taxes: [{ name: 'VAT', rate: null }], owner: { id: 3 }, none: null }
    await httpClient.request({ method: 'POST', url: `${home.url}/here`, body })
    const [form] = home.received
    expect(form?.headers).toMatchObject({ cookie: '_quorvelle_session_v2=abc; _quorvelle_data=def' })
    expect(form && (await readForm(form))).toEqual([
      ['ids[]', undefined, '1'],
      ['ids[]', undefined, '2'],
      ['taxes[0][name]', undefined, 'VAT'],
      ['owner[id]', undefined, '3'],
      ['file', 'Rechnung März %22neu%22.pdf', 'Hello'], // as every browser writes the name
    ])

    home.received.length = 0
    // Without a file the body is JSON and keeps its `null`. `/moved` is a 307, which repeats the
    // POST; `/done` is a 303, which goes on as a GET without a body.
    await httpClient.request({ method: 'POST', url: `${home.url}/moved`, body: { a: null } })
    await httpClient.request({ method: 'POST', url: `${home.url}/done`, body: { a: null } })
    expect(home.received.map(({ call, body }) => [call, body])).toEqual([
      ['POST /moved', '{"a":null}'],
      ['POST /here', '{"a":null}'],
      ['POST /done', '{"a":null}'],
      ['GET /here', ''],
    ])
  })

  test('a query as the platform reads it', async () => {
    // An `&` left as it is would begin another field, so the text becomes `a%26b%20c`; the
    // brackets of the names stay unescaped.
    const query = { ids: [1, 2], filters: { channel: 'push' }, text: 'a&b c', none: undefined, empty: null }
    await httpClient.request({ method: 'GET', url: `${home.url}/here`, query })
    expect(home.received[0]?.call).toBe('GET /here?ids[]=1&ids[]=2&filters[channel]=push&text=a%26b%20c')
  })
})

describe('what an answer does to the stored session', () => {
  // A text that names one of the cookies sets the other to null, so the two of `/both` must reach
  // `storeSessionCookies` in one text: one at a time, the second would end the first. The comma in
  // its `expires` is no border between cookies. An emptied cookie still names itself, but `[^;]+`
  // finds no value, which gives null; `route=7` names neither and changes nothing.
  test.each([
    [
      'both cookies',
      '/both',
      { _quorvelle_session_v2: '_quorvelle_session_v2=new', _quorvelle_data: '_quorvelle_data=newer' },
    ],
    [
      'one cookie ends the other',
      '/one',
      { _quorvelle_session_v2: '_quorvelle_session_v2=only', _quorvelle_data: null },
    ],
    ['emptied cookies', '/emptied', { _quorvelle_session_v2: null, _quorvelle_data: null }],
    ['a cookie of somebody on the way', '/balancer', session],
    ['none', '/here', session],
  ])('%s', async (_, path, expected) => {
    await get(home.url + path)
    expect(await getQuorvelleCookies()).toEqual(expected)
  })

  test('only the platform’s own answers count, those on the way to a redirect’s goal included', async () => {
    await get(`${files.url}/foreign`)
    expect(await getQuorvelleCookies()).toEqual(session)
    // Two answers: the redirect from `home` sets `on-the-way`, its goal on `files` sets `stolen`,
    // and only the first is stored.
    await get(`${home.url}/download`)
    expect(await getQuorvelleCookies()).toMatchObject({
      _quorvelle_session_v2: '_quorvelle_session_v2=on-the-way',
    })
  })

  test('a sign-in in the browser leaves its session in the device’s store; an empty one changes nothing', async () => {
    const getAll = jest.spyOn(cookies, 'getAll').mockResolvedValueOnce({})
    await saveCookiesFromCookieManager()
    expect(await getQuorvelleCookies()).toEqual(session)
    // A store that holds one of the two is copied, and the missing one becomes null. The value
    // keeps its own `=`.
    getAll.mockResolvedValueOnce({ _quorvelle_data: { name: '_quorvelle_data', value: 'x=1' } })
    await saveCookiesFromCookieManager()
    expect(await getQuorvelleCookies()).toEqual({
      _quorvelle_session_v2: null,
      _quorvelle_data: '_quorvelle_data=x=1',
    })
  })

  test('an answer that arrives after the sign-out brings nothing back', async () => {
    const late = get(`${home.url}/both`)
    // Lets the request set out in the session that is about to end; its number is then out of date
    // when the cookies arrive.
    await new Promise(resolve => setTimeout(resolve, 0))
    endSession()
    await removeQuorvelleCookies()
    // The caller still gets its answer; only the storing is left out.
    await late
    expect(await getQuorvelleCookies()).toBeNull()
  })

  test('nor does the GraphQL client get it, which would remember the records', async () => {
    const late = sessionFetch(`${home.url}/here`)
    endSession()
    // Here the caller gets a failure instead, unlike with `httpClient` above.
    await expect(late).rejects.toThrow('The session has ended')
  })
})

describe('failures', () => {
  test('an ended session starts one sign-out; each caller gets its 401 as an answer, with its status', async () => {
    // Whichever 401 comes first calls `endSession` before it awaits the sign-out, so the other
    // finds the session over. The details are the same either way, as the query is cut off.
    const answers = await Promise.all([get(`${home.url}/private?id=7`), get(`${home.url}/private`)])
    expect(answers.map(({ status, data }) => [status, data])).toEqual([
      [401, { error: 'Sign in first' }],
      [401, { error: 'Sign in first' }],
    ])
    await get(`${home.url}/private`)
    expect(onUnauthorized.mock.calls).toEqual([
      [{ method: 'GET', url: `${home.url}/private`, errorMessage: 'Request failed with status 401' }],
    ])

    beginSession()
    await get(`${home.url}/private`)
    expect(onUnauthorized).toHaveBeenCalledTimes(2)
  })

  test('what was asked before a sign-in can’t end the session that it brings', async () => {
    // Both calls raise the session's number: with 5 at the start, the request carries 6 and the
    // new session is 7, so the 401 is passed on without a sign-out.
    endSession()
    const late = get(`${home.url}/private`)
    beginSession()
    expect((await late).status).toBe(401)
    expect(onUnauthorized).not.toHaveBeenCalled()
  })

  test('the sign-out’s own 401 starts none, nor does that of another host', async () => {
    await expect(get(`${files.url}/private`)).rejects.toMatchObject({ status: 401 })
    // A DELETE to `/sessions` is the sign-out itself. Its 401 is handed back as it is, though the
    // session is still open.
    const { status } = await httpClient.request({ method: 'DELETE', url: `${home.url}/sessions` })
    expect(status).toBe(401)
    expect(onUnauthorized).not.toHaveBeenCalled()
  })

  test('a sign-out that fails is tried once more, and again at the next 401', async () => {
    // Fails once: the second try succeeds, and the answer's data becomes `{ error: true }`.
    onUnauthorized.mockRejectedValueOnce(new Error('locked'))
    expect((await get(`${home.url}/private`)).data).toEqual({ error: true })
    beginSession()
    onUnauthorized.mockRejectedValue(new Error('locked'))
    await expect(get(`${home.url}/private`)).rejects.toThrow('locked')
    await expect(get(`${home.url}/private`)).rejects.toThrow('locked')
    // Two tries for each of the three 401s. After two failures `resumeSession` counts the person
    // as signed in again, which is why the third 401 tries at all.
    expect(onUnauthorized).toHaveBeenCalledTimes(6)
  })

  test('a request without an answer ends, and is torn down; it is no lost line, but the platform is away', async () => {
    const refresh = jest.spyOn(reachability, 'refresh')
    const url = `${home.url}/silent`
    const requests = [httpClient.request({ method: 'GET', url, limit: 50 }), sessionFetch(url, { limit: 50 })]
    const failures = await Promise.all(requests.map(sent => sent.catch(error => error)))
    expect(failures.map(isNetworkError)).toEqual([false, false])
    expect(failures.map(isPlatformAway)).toEqual([true, true])
    await waitFor(() => expect(hungUp).toEqual(['/silent', '/silent']))
    expect(refresh).toHaveBeenCalledTimes(2)
    refresh.mockRestore()
  })

  test('no answer, or half of one, has the line checked; another host’s silence does not', async () => {
    const refresh = jest.spyOn(reachability, 'refresh')
    const closed = await startHost({})
    closed.close()
    const foreign = await get(closed.url).catch(error => error)
    expect([isNetworkError(foreign), refresh.mock.calls.length]).toEqual([true, 0])

    const paths = ['/cut', '/half', '/half-as-phones-have-it', '/page'].map(path => home.url + path)
    const own = paths.flatMap(path => [get(path), sessionFetch(path)]).map(sent => sent.catch(error => error))
    // Four paths, two ways to send: eight failures and eight checks of the line. `/page` is among
    // them because a web page with status 200, as a hotel's network gives, isn't the platform's
    // answer.
    expect((await Promise.all(own)).map(isNetworkError)).toEqual(own.map(() => true))
    expect(refresh).toHaveBeenCalledTimes(own.length)
    expect(isNetworkError(new Error('Network Error'))).toBe(false)
    refresh.mockRestore()
  })

  test('few words, or none, are an answer, and so is a page of failure', async () => {
    const answers = await Promise.all(
      ['/word', '/nothing', '/page-of-failure'].map(path => get(home.url + path)),
    )
    expect(answers.map(({ status, data }) => [status, data])).toEqual([
      [200, 'OK'],
      [200, ''],
      [401, '<html>Sign in first</html>'],
    ])
    expect(onUnauthorized).toHaveBeenCalledTimes(1)
  })

  test('who only wants to know where a file lies doesn’t load it', async () => {
    // `ignoresBody` settles with the head. The body of this path has no end, so reading it would
    // run into the time limit.
    const { url, data } = await httpClient.request({
      method: 'GET',
      url: `${home.url}/endless-file`,
      ignoresBody: true,
    })
    expect([url, data]).toEqual([`${home.url}/endless-file`, undefined])
    await waitFor(() => expect(hungUp).toContain('/endless-file'))
  })

  test.each([
    [502, true],
    [503, true],
    [500, false],
  ])('a %d says %s to whether the platform is away', async (status, isAway) => {
    const answer = { method: 'GET', url: home.url, session: 0 }
    const response = {
      status,
      url: home.url,
      headers: new Headers(),
      data: '',
      setCookies: [],
      request: answer,
    }
    // This kind of failure carries the status as `statusCode`, with no `response`.
    const graphqlFailure = Object.assign(new Error(), { statusCode: status })
    const failures = [new HttpError('failed', answer, response), graphqlFailure]
    expect(failures.map(isPlatformAway)).toEqual([isAway, isAway])
  })

  test('an error status is no network error, and its error tells a log nothing personal', async () => {
    const error = await get(`${home.url}/broken?email=ada@quorvelle.test`).catch(error => error)
    expect(error).toBeInstanceOf(HttpError)
    expect(error.response.data).toEqual({ error: 'Oops' })
    expect([isNetworkError(error), isPlatformAway(error)]).toEqual([false, false])
    // The error holds the address and the data, yet neither may show when it is written out.
    expect(JSON.stringify(error) + String(error)).not.toMatch(/ada|Oops/)
    expect(hasSucceeded(error.response.data)).toBe(true) // so a caller must look at what rejected
    await expect(get(`${home.url}/endless`)).rejects.toThrow('Too many redirects')
  })
})
