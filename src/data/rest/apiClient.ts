import { joinUrl } from '@/core/config'
import {
  askCurrent,
  currentSession,
  hasEndedSince,
  HttpError,
  httpClient,
  keepStatus,
  markEndedSession,
  mayHaveArrived,
  noteChange,
  startChange,
  type Answer,
  type HttpHeaders,
  type HttpMethod,
  type HttpRequest,
  type HttpResponse,
  type RequestLimits,
} from '@/data/http'

import { forgetResponses, showsChange } from './responseCache'

/** What carries the requests: the app's transport, or a test's stand-in. */
export interface HttpAdapter {
  request(request: HttpRequest): Promise<Pick<HttpResponse, 'status' | 'data'>>
}

export interface RestOptions {
  /** Where the platform's paths begin. */
  readonly apiPath: string
  readonly commonOptions: { readonly headers: HttpHeaders }
}

export interface CallOptions extends RequestLimits {
  readonly signal?: AbortSignal
}

let adapter: HttpAdapter = httpClient
let options: RestOptions = { apiPath: '', commonOptions: { headers: {} } }

/** A refusal is what the platform says about it, when it says something; callers show or read that. */
function refusalOf(error: unknown): unknown {
  const { data, status = 0 } = (error instanceof HttpError && error.response) || {}
  const errors = typeof data === 'object' && data !== null && 'errors' in data ? data.errors : undefined
  return errors ? keepStatus(errors, status) : error
}

async function send<Body>(
  method: HttpMethod,
  path: string,
  content: Pick<HttpRequest, 'query' | 'body'>,
  { signal, limit, isQuestion }: CallOptions = {},
): Promise<Answer<Body>> {
  const { apiPath, commonOptions } = options
  const session = currentSession()
  const { headers } = commonOptions
  const request = { ...content, signal, limit, isQuestion, method, url: joinUrl(apiPath, path), headers }
  try {
    const { status, data } = await adapter.request(request)
    const isOver = status === 401 || hasEndedSince(session) // the records of one person are not for the next
    const answer = isOver ? markEndedSession(data) : data
    return answer as Answer<Body> // the caller says what the platform sends to this address
  } catch (error) {
    if (signal?.aborted) return {} as Answer<Body> // nobody waits for it any more
    throw refusalOf(error)
  }
}

/** A list that was asked for before a save doesn't take the new record away again: it is asked for anew. */
const ask = <Body>(...[method, path, content, callOptions]: Parameters<typeof send>) =>
  askCurrent(
    changedPath => showsChange(path, changedPath),
    () => send<Body>(method, path, content, { ...callOptions, isQuestion: true }),
  )

async function change<Body>(...call: Parameters<typeof send>): Promise<Answer<Body>> {
  const [, path] = call
  const end = startChange()
  try {
    const answer = await send<Body>(...call)
    noteChange(path)
    end(true)
    return answer ?? ('' as Answer<Body>) // a change may be answered with nothing, and was still made
  } catch (failure) {
    if (mayHaveArrived(failure)) noteChange(path)
    end(false, failure)
    throw failure
  } finally {
    await forgetResponses(path)
  }
}

const client = {
  get: <Body = unknown>(path: string, query?: object, callOptions?: CallOptions) =>
    ask<Body>('GET', path, { query }, callOptions),
  post: <Body = unknown>(path: string, body?: object, callOptions?: CallOptions) =>
    (callOptions?.isQuestion ? ask : change)<Body>('POST', path, { body }, callOptions),
  put: <Body = unknown>(path: string, body?: object, callOptions?: CallOptions) =>
    change<Body>('PUT', path, { body }, callOptions),
  patch: <Body = unknown>(path: string, body?: object, callOptions?: CallOptions) =>
    change<Body>('PATCH', path, { body }, callOptions),
  del: <Body = unknown>(path: string, body?: object, callOptions?: CallOptions) =>
    change<Body>('DELETE', path, { body }, callOptions),
}

/**
 * The client of all collections and records; paths are put behind the platform's address. Given a carrier and
 * options, it uses them for every request from then on, whoever sends it.
 *
 * An answer is the reply's body. Ask `hasSucceeded` before reading it: the answer to an ended session comes back
 * like any other. A refused request rejects with the `errors` of the reply, or with the transport's own error.
 */
export function apiClient(newAdapter?: HttpAdapter, newOptions?: RestOptions) {
  if (newAdapter) adapter = newAdapter
  if (newOptions) options = newOptions
  return client
}

/** The address of a named action. Some names are paths themselves. */
export const actionPath = (url: string, name: string) => `${url}/${name.replace(/^\//, '')}`
