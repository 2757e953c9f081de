import type { SessionHeaders } from './types'

/**
 * A page may neither set `Cookie` nor read `Set-Cookie`, so the same texts travel under names of our own. Only
 * the development platform knows them. The browser follows redirects by itself, and asks another origin first
 * whether it wants such a header, so that none but a second development platform would be handed it.
 */
export const sessionHeaders = {
  outgoing: 'X-Session-Cookie',
  incoming: 'X-Session-Set-Cookie',
  canStopAtRedirects: false,
} satisfies SessionHeaders
