import { cookies } from '@/platform/cookies'
import { toFormBody } from '@/platform/formBody'
import { sessionHeaders } from '@/platform/sessionHeaders'

import { countFiles } from './body'
import { filesInTurn } from './filesInTurn'
import { withoutHeader } from './headers'
import { isHome, withoutCredentials } from './home'
import { HttpError } from './HttpError'
import { inTime } from './limits'
import { lose } from './lose'
import { currentSession, hasEndedSince } from './session'
import type { Credentials, HttpHeaders, RequestLimits, SentRequest } from './types'

/** A request as it goes over the line. */
interface Outgoing extends SentRequest, Credentials {
  readonly headers: HttpHeaders
  readonly body?: BodyInit | null
  readonly maxRedirects?: number
  readonly staysHome?: boolean
  readonly signal?: AbortSignal | null
  /** Told what the platform's own answers set as cookies, those on the way to a redirect's goal included. */
  readonly onSetCookie?: (text: string) => void
}

const REDIRECTS = [301, 302, 303, 307, 308]
const MAX_REDIRECTS = 20
const LED_AWAY = 'Redirected away from the platform'

/** The session travels in a header that pages can't set; there it goes under another name. */
function toWireHeaders(headers: HttpHeaders): HttpHeaders {
  return Object.fromEntries(
    Object.entries(headers).map(([name, value]) =>
      name.toLowerCase() === 'cookie' ? [sessionHeaders.outgoing, value] : [name, value],
    ),
  )
}

/** Puts the cookies of the device's store beside the request, where the device does not do so by itself. */
async function withStoredCookies(request: Outgoing): Promise<HttpHeaders> {
  const { url, headers, credentials } = request
  const text = credentials === 'include' && isHome(url) ? await cookies.getTextToSend(url) : null
  return text === null ? headers : { ...withoutHeader(headers, 'cookie'), Cookie: text }
}

/** The form's own type counts: it names what stands between the parts. */
async function withWrittenForm(headers: HttpHeaders, form: FormData) {
  const { body, contentType } = await toFormBody(form)
  const others = withoutHeader(headers, 'content-type')
  return { body, headers: contentType ? { ...others, 'Content-Type': contentType } : others }
}

async function send(request: Outgoing): Promise<Response> {
  const { method, url, credentials, signal } = request
  // A phone hides that an answer broke off, and hands over what it could unpack. Of gzip that is a part, which `read` finds
  // out; of what a phone asks for by itself it is often nothing. Browsers ignore this header, and tell of a break.
  const wireHeaders = { ...toWireHeaders(await withStoredCookies(request)), 'Accept-Encoding': 'gzip' }
  const { headers, body } =
    request.body instanceof FormData
      ? await withWrittenForm(wireHeaders, request.body)
      : { headers: wireHeaders, body: request.body }
  // Only a phone can tell where a redirect leads before it follows it. In a browser, what has to stay home follows none.
  const redirect = sessionHeaders.canStopAtRedirects || request.staysHome ? 'manual' : 'follow'
  try {
    return await fetch(url, { method, headers, body, credentials, signal, redirect })
  } catch (error) {
    if (signal?.aborted) throw error
    throw lose(request)
  }
}

/** Takes in the cookies of an answer. What other origins set is none of the session's business. */
async function takeCookies(request: Outgoing, response: Response) {
  const setCookie = response.headers.get(sessionHeaders.incoming)
  const address = response.url || request.url
  if (!setCookie || !isHome(address, request.home)) return
  if (request.credentials === 'include') await cookies.keep(address, setCookie)
  request.onSetCookie?.(setCookie)
}

/** After most redirects a change goes on as a plain question for the new address. */
const becomesGet = (method: string, status: number) =>
  status === 303 ? method !== 'GET' : method === 'POST' && (status === 301 || status === 302)

function redirect(request: Outgoing, status: number, location: string): Outgoing {
  const url = new URL(location, request.url).href
  if (!/^https?:/.test(url)) throw new HttpError('Redirected out of the web', request)
  const isAtHome = isHome(url, request.home)
  if (request.staysHome && !isAtHome) throw new HttpError(LED_AWAY, request)
  const next = {
    ...request,
    url,
    headers: isAtHome ? request.headers : withoutCredentials(request.headers),
  }
  if (!becomesGet(request.method, status)) return next
  return { ...next, method: 'GET', body: undefined, headers: withoutHeader(next.headers, 'content-type') }
}

/**
 * Sends a request and follows its redirects. Whatever the caller put into the headers, session cookies and
 * tokens reach the platform's own origin only.
 */
export async function exchange(outgoing: Outgoing): Promise<Response> {
  const { url, headers, home, maxRedirects = MAX_REDIRECTS } = outgoing
  let request = isHome(url, home) ? outgoing : { ...outgoing, headers: withoutCredentials(headers) }
  for (let redirects = 0; ; redirects += 1) {
    const response = await send(request)
    if (response.type === 'opaqueredirect') throw new HttpError(LED_AWAY, request)
    await takeCookies(request, response)

    const location = REDIRECTS.includes(response.status) ? response.headers.get('Location') : null
    if (location === null) return response
    if (redirects === maxRedirects) throw new HttpError('Too many redirects', request)
    request = redirect(request, response.status, location)
  }
}

/** How JSON or a page begins. The platform also answers in bare words, which are no JSON, and a success all the same. */
const JSON_OR_PAGE = /^\s*[[{<]/

/**
 * Reads an answer to its end, and gives its text and what that says as JSON. Two things look like a success and are none:
 * half an answer, which a phone takes for a whole one when the line breaks, and the page by which a hotel asks people to sign
 * in. Both fail here, like no answer at all. An answer that tells of a failure is passed on with its status, whatever it says.
 */
export async function read(response: Response): Promise<{ text: string; data: unknown }> {
  const text = await response.text()
  try {
    return { text, data: JSON.parse(text) }
  } catch (error) {
    if (response.ok && JSON_OR_PAGE.test(text)) throw error
    return { text, data: text }
  }
}

/** What a request may say beyond what `fetch` knows. */
type SessionRequestInit = RequestInit & RequestLimits

/**
 * `fetch` for a client that writes its own requests, such as the GraphQL one: the session goes in a `Cookie`
 * header on every platform, and only home. The answer is whole when it is handed over, and one that belongs to an
 * ended session is not: that client would remember the last person's records for the next one.
 */
export async function sessionFetch(
  input: RequestInfo | URL,
  init: SessionRequestInit = {},
): Promise<Response> {
  const headers: Record<string, string> = {}
  new Headers(init.headers).forEach((value, name) => (headers[name] = value))
  const request = {
    method: init.method ?? 'GET',
    url: input instanceof Request ? input.url : String(input),
    session: currentSession(),
  }
  const { body, limit, isQuestion, signal: callers } = init
  const files = countFiles(body)
  const { response, content } = await filesInTurn({ limit, carriesFiles: files > 0 }, () =>
    inTime(
      request,
      { limit, files, isQuestion, signal: callers },
      signal => exchange({ ...request, headers, body, credentials: 'omit', signal }),
      read,
    ),
  )
  if (hasEndedSince(request.session)) throw new HttpError('The session has ended', request)
  const { status, statusText } = response
  return new Response(content.text || null, { status, statusText, headers: response.headers })
}
