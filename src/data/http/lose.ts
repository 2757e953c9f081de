import { reachability } from '@/platform/reachability'

import { isHome } from './home'
import { HttpError, NETWORK_ERROR } from './HttpError'
import type { SentRequest } from './types'

/**
 * The failure of a request that brought no answer, or half of one. A single one may be chance, so `reachability` asks at
 * once whether the platform answers at all. Another host's silence says nothing about ours.
 */
export function lose(request: SentRequest, reason = NETWORK_ERROR): HttpError {
  if (isHome(request.url)) reachability.refresh()
  return new HttpError(reason, request)
}
