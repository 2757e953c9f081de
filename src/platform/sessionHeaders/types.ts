/** How the session travels beside a request. */
export interface SessionHeaders {
  /** The request header that carries the session cookies out. */
  readonly outgoing: string
  /** The answer's header that brings them in. */
  readonly incoming: string
  /** Whether the app can stop at a redirect and decide for itself what travels on. */
  readonly canStopAtRedirects: boolean
}
