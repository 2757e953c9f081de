export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

export type HttpHeaders = Readonly<Record<string, string>>

/** When a request counts as lost, and what comes of that. */
export interface RequestLimits {
  /** How long it may take, in milliseconds, where the usual limits won't do. */
  readonly limit?: number
  /** Nobody would miss what it changes, whatever it is called: a lost one is asked again before the caller hears of it. */
  readonly isQuestion?: boolean
}

export interface HttpRequest extends RequestLimits {
  readonly method: HttpMethod
  /** The whole address; `query` is put behind it. */
  readonly url: string
  /** The query's fields: lists and objects travel in brackets, empty fields not at all. */
  readonly query?: object
  readonly headers?: HttpHeaders
  /** Sent as JSON, or as a form when a file is in it (an object with `uri`, `name` and `type`). */
  readonly body?: object
  /** Its status and its address say all: the body may be a page, or a file that isn't wanted here, and is not loaded. */
  readonly ignoresBody?: boolean
  readonly maxRedirects?: number
  /** The body is a secret of the platform's: a redirect to anywhere else is a failure. */
  readonly staysHome?: boolean
  readonly signal?: AbortSignal
}

/** How requests carry a session. */
export interface Credentials {
  /** "include" lets the device's own cookie store take part. */
  readonly credentials: 'omit' | 'include'
  /** The platform that the session belongs to, where that may be another one than now. */
  readonly home?: string | null
}

/** What is remembered of a request once it was sent. */
export interface SentRequest {
  readonly method: string
  readonly url: string
  /** The session in which it was sent. */
  readonly session: number
}

export interface HttpResponse {
  readonly status: number
  /** The address that answered in the end, after redirects. */
  readonly url: string
  readonly headers: Headers
  /** The body: parsed JSON, or text where it is none (the empty text when there was no body). */
  readonly data: unknown
  /** What the platform set as cookies, oldest first: one text for each of its answers on the way. */
  readonly setCookies: readonly string[]
  readonly request: SentRequest
}
