import { networkErrorStore } from '@/core/network'
import { reachability } from '@/platform/reachability'

import { withoutHeader } from './headers'
import { isHome } from './home'
import { httpClient, type InterceptorHandle } from './HttpClient'
import { HttpError, isNetworkError } from './HttpError'
import { endSession, hasEndedSince, isSignedOut, resumeSession } from './session'
import { getSessionCookieHeader, storeSessionCookies } from './sessionCookies'
import type { HttpResponse } from './types'

/** The request that showed that the session has ended. */
export interface LogoutDetails {
  readonly url: string
  readonly method: string
  readonly errorMessage: string
}

type OnUnauthorized = (details: LogoutDetails) => Promise<unknown>

/** Sends the stored session with every request to the platform; the header is there even when it is empty. */
export function setupHttpRequestInterceptor(): InterceptorHandle {
  return httpClient.interceptRequests(async request => {
    if (!isHome(request.url)) return request
    const headers = withoutHeader(request.headers ?? {}, 'cookie')
    return { ...request, headers: { ...headers, Cookie: await getSessionCookieHeader() } }
  })
}

/**
 * Keeps the session that answers set, notices when the network is gone, and tells when the session has ended.
 * The 401 that says so reaches its caller as an answer; see `hasSucceeded`.
 */
export function setUpHttpInterceptor(onUnauthorized: OnUnauthorized): InterceptorHandle {
  return httpClient.interceptResponses({
    onAnswer: async ({ request, setCookies }) => {
      if (hasEndedSince(request.session)) return
      for (const setCookie of setCookies) await storeSessionCookies(setCookie)
    },
    onFailure: async error => {
      // Another host that is down, one that keeps files for instance, takes nobody offline.
      if (isNetworkError(error) && isHome(error.request.url)) {
        networkErrorStore().setConnected(false)
        reachability.refresh()
      }
      if (!(error instanceof HttpError) || error.response?.status !== 401) throw error
      return answerUnauthorized(error, error.response, onUnauthorized)
    },
  })
}

/** One burst of 401s starts one sign-out: the first ends the session, the others find it over. */
async function answerUnauthorized(
  error: HttpError,
  answer: HttpResponse,
  onUnauthorized: OnUnauthorized,
): Promise<HttpResponse> {
  const { url, method, session } = error.request
  const isSignOut = method === 'DELETE' && url.includes('/sessions')
  if (isSignOut || isSignedOut() || hasEndedSince(session)) return answer

  const details = { url, method, errorMessage: error.message }
  endSession()
  try {
    await onUnauthorized(details)
    return answer
  } catch {
    try {
      await onUnauthorized(details)
      return { ...answer, data: { error: true } }
    } catch (failure) {
      resumeSession()
      throw failure
    }
  }
}
