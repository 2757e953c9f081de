import { env, joinUrl } from '@/core/config'
import { saveDoubtOfUserCredentials } from '@/core/storage'
import { resetCache, setGraphQLClientLink } from '@/data/graphql'
import { HttpClient, storeSessionCookies, type HttpRequest } from '@/data/http'

import { endSignIn } from './latestSignIn'

export const sessionCallHeaders = { Accept: 'application/json', 'X-Quorvelle-Origin': 'mobile' }

/**
 * For a session that has just been stored. Nobody need have signed out before it: another tab may still show the last person,
 * and must save nothing of theirs for this one.
 */
export async function goOverToSession(): Promise<void> {
  await resetCache()
  await setGraphQLClientLink()
}

/**
 * The client of the sign-in endpoints. The device's cookie store takes part, because the session only begins
 * here; what it sets is stored and the GraphQL transport rebuilt before the caller sees the answer. Nothing is kept of a
 * sign-in that was overtaken.
 */
export function apiClient(signal: AbortSignal) {
  const client = new HttpClient({ credentials: 'include' })
  client.interceptResponses({
    onAnswer: async ({ setCookies }) => {
      if (signal.aborted) throw new Error('A later sign-in counts')
      endSignIn(signal)
      if (setCookies.length === 0) return
      for (const setCookie of setCookies) await storeSessionCookies(setCookie)
      await goOverToSession()
    },
    onFailure: error => Promise.reject(error),
  })

  const send = async (
    method: HttpRequest['method'],
    path: string,
    options: Omit<HttpRequest, 'method' | 'url' | 'headers' | 'signal'>,
  ) => {
    const url = joinUrl(env().apiEndpoint, path)
    await saveDoubtOfUserCredentials(true) // the app may be closed as the answer brings somebody else's session
    const { data } = await client.request({ ...options, method, url, headers: sessionCallHeaders, signal })
    return data
  }

  return {
    get: (path: string, options: Pick<HttpRequest, 'query' | 'maxRedirects' | 'ignoresBody'>) =>
      send('GET', path, options),
    /** For what people type to sign in, which nobody else may be sent. */
    post: (path: string, body: object, options?: Pick<HttpRequest, 'limit'>) =>
      send('POST', path, { body, staysHome: true, ...options }),
  }
}
