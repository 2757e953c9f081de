import { log, logEvents } from '@/core/analytics'
import { removeUserStorage } from '@/core/storage'
import { resetCache, setGraphQLClientLink } from '@/data/graphql'
import { clearCookies, endSession, hasQuorvelleCookies, HttpError, resumeSession } from '@/data/http'
import { clearResponseCache, configureRestClient } from '@/data/rest'

import { apiClient } from './apiClient'

export interface LogoutOptions {
  /** Why the session ends; worked out from the stored session when not given. */
  readonly type?: string
  readonly disableTracking?: boolean
  readonly errorMessage?: string
}

/** What analytics may know of a failure: never the request, the answer or the error itself. */
const describe = (failure: unknown) => ({
  message: failure instanceof Error ? failure.message : 'Unknown failure',
  ...(failure instanceof HttpError && { status: failure.status }),
})

/** Ends the session on the platform where there is one. A platform that can't be reached keeps nobody here. */
async function endRemoteSession({ type, disableTracking, errorMessage }: LogoutOptions) {
  const hasSession = await hasQuorvelleCookies()
  const properties = {
    logout_type: type ?? (hasSession ? 'session_expired' : 'no_cookies'),
    error: errorMessage,
    backendAuth: true,
  }
  try {
    if (hasSession) await apiClient().delete('/sessions')
    if (!disableTracking) log(logEvents.logout.success, properties)
  } catch (failure) {
    if (!disableTracking) log(logEvents.logout.failure, { ...properties, exception: describe(failure) })
  }
}

/** Forgets everything on the device that belongs to the session, what is still on its way included. */
async function forgetSession() {
  await Promise.all([removeUserStorage(), resetCache(), clearResponseCache()])
  await clearCookies()
  await configureRestClient()
  await setGraphQLClientLink() // the old one would go on sending the cookies that it was built with
  endSession()
}

/** Signs out, whatever the platform answers. Rejects when the device could not forget the session. */
export async function performLogout(options: LogoutOptions = {}): Promise<void> {
  endSession()
  try {
    await endRemoteSession(options)
    await forgetSession()
  } catch (error) {
    resumeSession()
    throw error
  }
}
