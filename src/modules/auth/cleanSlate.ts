import { AuthErrorLogger } from '@/core/logging'
import { clearCookies } from '@/data/http'

let clearing: Promise<void> = Promise.resolve()

/** Every sign-in starts without a session. What is left of the last one goes while the form is being filled in. */
export function beginCleanSlate() {
  clearing = clearCookies().catch(error =>
    AuthErrorLogger.trackError(error, { hint: 'Error clearing the cookies before signing in' }),
  )
}

/** To be awaited before a request that may bring a session, or the clearing would take that one too. */
export const cleanSlate = () => clearing
