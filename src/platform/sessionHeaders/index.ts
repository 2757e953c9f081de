/*
 * Carries the session in the standard cookie headers.
 */
import type { SessionHeaders } from './types'

export const sessionHeaders = {
  outgoing: 'Cookie',
  incoming: 'Set-Cookie',
  canStopAtRedirects: true,
} satisfies SessionHeaders
