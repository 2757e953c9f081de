import { withoutQuery } from '@/platform/withoutQuery'

import { withoutHeader } from './headers'
import { isHome } from './home'
import { httpClient, type InterceptorHandle } from './HttpClient'
import { HttpError } from './HttpError'
import { endSession, hasEndedSince, isSignedOut, resumeSession } from './session'
import { getSessionCookieHeader, storeSessionCookies } from './sessionCookies'
import type { HttpResponse } from './types'

/** The request that showed that the session has ended, as far as the records of a sign-out may know it. */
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
 * Keeps the session that answers set, and tells when the session has ended.
 * The 401 that says so reaches its caller as an answer; see `hasSucceeded`.
 */
export function setUpHttpInterceptor(onUnauthorized: OnUnauthorized): InterceptorHandle {
  return httpClient.interceptResponses({
    onAnswer: async ({ request, setCookies }) => {
      if (hasEndedSince(request.session)) return
      for (const setCookie of setCookies) await storeSessionCookies(setCookie)
    },
    onFailure: async error => {
      if (!(error instanceof HttpError)) throw error
      const { message, request, response } = error
      if (response?.status !== 401 || !isHome(response.url)) throw error
      const details = { url: withoutQuery(request.url), method: request.method, errorMessage: message }
      return signOutOnce(response, () => onUnauthorized(details))
    },
  })
}

/** One burst of 401s starts one sign-out: the first ends the session, the others find it over. */
async function signOutOnce(answer: HttpResponse, signOut: () => Promise<unknown>): Promise<HttpResponse> {
  const { url, method, session } = answer.request
  const isSignOut = method === 'DELETE' && url.includes('/sessions')
  if (isSignOut || isSignedOut() || hasEndedSince(session)) return answer

  endSession()
  try {
    await signOut()
    return answer
  } catch {
    try {
      await signOut()
      return { ...answer, data: { error: true } }
    } catch (failure) {
      resumeSession()
      throw failure
    }
  }
}
