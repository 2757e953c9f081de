import type { IncomingMessage } from 'node:http'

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

export function isLocalOrigin(origin: string) {
  return ['localhost', '127.0.0.1', '[::1]'].includes(URL.canParse(origin) ? new URL(origin).hostname : '')
}
