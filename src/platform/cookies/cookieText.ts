import type { StoredCookie } from './types'

function toCookie(piece: string): StoredCookie | undefined {
  const separator = piece.indexOf('=')
  if (separator < 1) return undefined
  return { name: piece.slice(0, separator).trim(), value: piece.slice(separator + 1).trim() }
}

/** Reads "a=1; b=2". */
export const readCookieText = (text: string): StoredCookie[] =>
  text.split(';').flatMap(piece => toCookie(piece) ?? [])

/** Where one cookie ends and the next begins; the comma inside a date is followed by no name. */
const NEXT_COOKIE = /,\s*(?=[^\s;,=]+=)/

/** Reads the cookies that an answer sets, without their attributes; one without a value is to be forgotten. */
export const readSetCookie = (text: string): StoredCookie[] =>
  text.split(NEXT_COOKIE).flatMap(cookie => toCookie(cookie.split(';', 1)[0] ?? '') ?? [])
