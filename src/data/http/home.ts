import { env } from '@/core/config'

import { withoutHeader } from './headers'
import type { HttpHeaders } from './types'

function originOf(address: string | null): string | null {
  try {
    return address === null ? null : new URL(address).origin
  } catch {
    return null
  }
}

/** Whether an address belongs to the session's platform. Session cookies and tokens go there and nowhere else. */
export function isHome(address: string, home = env().apiEndpoint): boolean {
  const origin = originOf(address)
  return origin !== null && origin === originOf(home)
}

export const withoutCredentials = (headers: HttpHeaders) => withoutHeader(headers, 'authorization', 'cookie')
