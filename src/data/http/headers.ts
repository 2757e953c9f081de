import type { HttpHeaders } from './types'

/** The headers without the given ones; names in lower case, as their letters' case means nothing on the line. */
export function withoutHeader(headers: HttpHeaders, ...names: string[]): HttpHeaders {
  return Object.fromEntries(Object.entries(headers).filter(([name]) => !names.includes(name.toLowerCase())))
}
