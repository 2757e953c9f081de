import type { IncomingMessage } from 'node:http'

export const SESSION_COOKIE = '_quorvelle_session_v2'
export const DATA_COOKIE = '_quorvelle_data'

/**
 * A browser lets no page set `Cookie` or read `Set-Cookie`, so the app's browser form sends the same text under a
 * name of its own, even when it is empty. It is then answered under such a name too, and gets no true cookie.
 */
const speaksForItself = ({ headers }: IncomingMessage) => headers['x-session-cookie'] !== undefined

/** The session cookie's value. A bearer token goes first: it belongs to staff who act as somebody else. */
export function readSessionToken(request: IncomingMessage): string | undefined {
  const bearer = request.headers.authorization?.match(/^Bearer (.+)$/)?.[1]
  if (bearer) return bearer
  const text = speaksForItself(request) ? request.headers['x-session-cookie'] : request.headers.cookie
  return String(text ?? '').match(new RegExp(`(?:^|; *)${SESSION_COOKIE}=([^;]+)`))?.[1]
}

/** `Set-Cookie`, or the browser form's own header with all of them in one text. */
export function cookieHeaders(request: IncomingMessage, pairs: string[]): Record<string, string | string[]> {
  if (pairs.length === 0) return {}
  const cookies = pairs.map(pair => `${pair}; path=/; HttpOnly; SameSite=Lax`)
  return speaksForItself(request) ? { 'X-Session-Set-Cookie': cookies.join(', ') } : { 'Set-Cookie': cookies }
}
