import type { HttpResponse, SentRequest } from './types'

export const NETWORK_ERROR = 'Network Error'
export const NO_ANSWER = 'No answer in time'

/**
 * A request that brought no usable answer. Request and answer are not enumerable: they hold personal data, and
 * whoever logs or serialises the error must not get them along.
 */
export class HttpError extends Error {
  override readonly name = 'HttpError'
  readonly #request: SentRequest
  readonly #response: HttpResponse | undefined

  constructor(message: string, request: SentRequest, response?: HttpResponse) {
    super(message)
    this.#request = { method: request.method, url: request.url, session: request.session }
    this.#response = response
  }

  get request() {
    return this.#request
  }

  /** The answer, when there was one. */
  get response() {
    return this.#response
  }

  get status() {
    return this.#response?.status
  }
}

/** Whether the request got no answer at all: no connection, or nobody at the other end. */
export function isNetworkError(error: unknown): error is HttpError {
  return error instanceof HttpError && error.message === NETWORK_ERROR
}
