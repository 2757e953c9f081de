import type { IncomingMessage } from 'node:http'
import { isIP } from 'node:net'

/**
 * Other pages of this machine may speak to the platform (a demo on a second sandbox does), pages from elsewhere
 * may not: a browser would send them whatever this sandbox holds.
 */
export function corsHeaders({ headers }: IncomingMessage): Record<string, string> {
  const { origin } = headers
  if (!origin || !isLocalOrigin(origin)) return {}
  return {
    'Access-Control-Allow-Origin': origin,
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '',
    'Access-Control-Expose-Headers': 'X-Session-Set-Cookie, Content-Disposition',
    Vary: 'Origin',
  }
}

export const isLocalOrigin = (origin: string) => ['localhost', '127.0.0.1', '[::1]'].includes(hostOf(origin))

/** This machine has two names, and to a browser they are two origins. Elsewhere there is only the one that led here. */
export const otherOrigin = (origin: string) =>
  origin.includes('//localhost')
    ? origin.replace('localhost', '127.0.0.1')
    : origin.replace('127.0.0.1', 'localhost')

/**
 * Whether the call may come from a strange website that is open in the same browser. Its page is named in `Origin`. Or the
 * website has let its own name lead to this machine, and then `Host` holds that name, in place of "localhost" or a number.
 */
export function comesFromElsewhere({ headers: { host = '', origin } }: IncomingMessage): boolean {
  const name = hostOf(`http://${host}`)
  const isOwnName = name === 'localhost' || isIP(name.replace(/^\[|\]$/g, '')) > 0
  return !isOwnName || (origin !== undefined && origin !== `http://${host}` && !isLocalOrigin(origin))
}

const hostOf = (address: string) => (URL.canParse(address) ? new URL(address).hostname : '')
