import { countFiles, encodeBody, holdsFile } from './body'
import { exchange, read } from './exchange'
import { filesInTurn } from './filesInTurn'
import { HttpError } from './HttpError'
import { inTime } from './limits'
import { queryText } from './queryText'
import { currentSession } from './session'
import type { Credentials, HttpRequest, HttpResponse } from './types'

type RequestInterceptor = (request: HttpRequest) => Promise<HttpRequest>

interface ResponseInterceptor {
  /** Sees every answer of success before the caller does, who waits for it. */
  onAnswer(response: HttpResponse): Promise<void>
  /** May turn a failure into an answer; rejects to leave it one. */
  onFailure(error: unknown): Promise<HttpResponse>
}

/** What an interceptor is removed by. */
export interface InterceptorHandle {
  remove(): void
}

function install<Interceptor>(interceptors: Set<Interceptor>, interceptor: Interceptor): InterceptorHandle {
  interceptors.add(interceptor)
  return { remove: () => interceptors.delete(interceptor) }
}

/** Sends requests over the platform's `fetch`, and lets interceptors see them go and their answers come. */
export class HttpClient {
  private readonly requestInterceptors = new Set<RequestInterceptor>()
  private readonly responseInterceptors = new Set<ResponseInterceptor>()

  constructor(private readonly options: Credentials) {}

  interceptRequests(interceptor: RequestInterceptor): InterceptorHandle {
    return install(this.requestInterceptors, interceptor)
  }

  interceptResponses(interceptor: ResponseInterceptor): InterceptorHandle {
    return install(this.responseInterceptors, interceptor)
  }

  /** Rejects with an `HttpError` when there is no answer, or one of failure. */
  request(request: HttpRequest): Promise<HttpResponse> {
    const session = currentSession()
    // Session and body are read once it is time: both may change while it waits.
    let outcome = filesInTurn({ ...request, carriesFiles: holdsFile(request.body) }, () =>
      this.send(request, session),
    )
    for (const { onAnswer, onFailure } of this.responseInterceptors) {
      outcome = outcome.then(async response => {
        await onAnswer(response)
        return response
      }, onFailure)
    }
    return outcome
  }

  private async send(original: HttpRequest, session: number): Promise<HttpResponse> {
    let request = original
    for (const intercept of this.requestInterceptors) request = await intercept(request)

    const { method, query, headers, maxRedirects, staysHome, limit, isQuestion, ignoresBody } = request
    const sent = { method, url: request.url + queryText(query), session }
    const body = request.body && (await encodeBody(request.body))
    const setCookies: string[] = []
    const { response, content } = await inTime(
      sent,
      { limit, files: countFiles(body), isQuestion, signal: request.signal },
      signal =>
        exchange({
          ...sent,
          headers: {
            Accept: 'application/json, text/plain, */*', // phones send none by themselves, and would be sent pages
            ...(typeof body === 'string' && { 'Content-Type': 'application/json' }),
            ...headers,
          },
          body,
          ...this.options,
          maxRedirects,
          staysHome,
          signal,
          onSetCookie: text => setCookies.push(text),
        }),
      async answer => (ignoresBody ? undefined : (await read(answer)).data),
    )
    const { status, headers: answered } = response
    const answer = {
      status,
      url: response.url || sent.url,
      headers: answered,
      data: content,
      setCookies,
      request: sent,
    }
    if (response.ok) return answer
    throw new HttpError(`Request failed with status ${status}`, sent, answer)
  }
}

/** The client of everything but the sign-in: it sends no cookies but those that its interceptor adds. */
export const httpClient = new HttpClient({ credentials: 'omit' })
