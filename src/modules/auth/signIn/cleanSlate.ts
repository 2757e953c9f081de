import { AuthErrorLogger } from '@/core/logging'
import { isSessionReplaced } from '@/core/storage'
import { untilSignedOut } from '@/session'
import { clearCookies } from '@/data/http'

let clearing: Promise<void> = Promise.resolve()

async function clear() {
  await untilSignedOut()
  if (await isSessionReplaced()) return // somebody has signed in in another tab meanwhile
  await clearCookies()
}

/**
 * Every sign-in starts without a session. What is left of the last one goes while the form is being filled in. After
 * a start that failed, its sign-out still runs then: it needs the cookies, and takes all with it.
 */
export function beginCleanSlate() {
  clearing = clear().catch((error: unknown) =>
    AuthErrorLogger.trackError(error, { hint: 'Error clearing the cookies before signing in' }),
  )
}

/** To be awaited before a request that may bring a session, or the clearing would take that one too. */
export const cleanSlate = () => clearing
