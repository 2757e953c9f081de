import { log, logEvents } from '@/core/analytics'
import { env, joinUrl } from '@/core/config'
import { pause, untilAnswered } from '@/core/network'
import { removeUserStorage } from '@/core/storage'
import { resetCache, setGraphQLClientLink } from '@/data/graphql'
import {
  clearCookies,
  endSession,
  getSessionCookieHeader,
  haveChangesArrived,
  HttpClient,
  HttpError,
  type HttpMethod,
  isPlatformAway,
  resumeSession,
} from '@/data/http'
import { clearResponseCache, configureRestClient } from '@/data/rest'

import { authStore } from '../authStore'
import { emptyTray, planWithdrawal } from '../push/withdrawal'
import { sessionCallHeaders } from './apiClient'

export interface LogoutOptions {
  /**
   * Why the session ends; worked out from the stored session when not given. After a "manual" one, somebody else may
   * use the phone: it gets no more of this person's messages.
   */
  readonly type?: string
  readonly disableTracking?: boolean
  readonly errorMessage?: string
}

/** What analytics may know of a failure: never the request, the answer or the error itself. */
const describe = (failure: unknown) => ({
  message: failure instanceof Error ? failure.message : 'Unknown failure',
  ...(failure instanceof HttpError && { status: failure.status }),
})

/** How long somebody who leaves waits for the platform. After that, it is told as soon as the line allows. */
const LONGEST_FAREWELL = 5_000

/**
 * Tells the platform that the session has ended, again where the line fails. The requests bring the cookies of now
 * along: by the time that they arrive, the phone may have forgotten them, or hold those of the next person.
 */
async function endRemoteSession(Cookie: string, withdraw: Awaited<ReturnType<typeof planWithdrawal>>) {
  const client = new HttpClient({ credentials: 'omit' })
  const headers = { ...sessionCallHeaders, Cookie }
  const { apiEndpoint } = env() // once: a demo that begins meanwhile has a platform of its own
  const tell = (method: HttpMethod, path: string, body?: object) =>
    untilAnswered(
      () =>
        client.request({
          ...{ method, url: joinUrl(apiEndpoint, path), headers, body },
          ignoresBody: method !== 'GET', // a sign-out may end at a page
        }),
      isPlatformAway,
    )
  await withdraw?.(tell)
  await tell('DELETE', 'sessions')
}

async function endOfPatience() {
  await pause(LONGEST_FAREWELL)
  throw new Error('No answer in time')
}

/** Ends the session on the platform where there is one. A platform that can't be reached keeps nobody here. */
async function sayGoodbye({ type, disableTracking, errorMessage }: LogoutOptions) {
  const cookies = await getSessionCookieHeader().catch(() => '')
  const properties = {
    logout_type: type ?? (cookies ? 'session_expired' : 'no_cookies'),
    error: errorMessage,
    backendAuth: true,
  }
  try {
    const withdraw = type === 'manual' ? await planWithdrawal() : undefined
    if (cookies) await Promise.race([endRemoteSession(cookies, withdraw), endOfPatience()])
    if (!disableTracking) log(logEvents.logout.success, properties)
  } catch (failure) {
    if (!disableTracking) log(logEvents.logout.failure, { ...properties, exception: describe(failure) })
  }
}

/** Forgets everything on the device that belongs to the session, what is still on its way included. */
export async function forgetSession(): Promise<void> {
  authStore().setCacheSocial(false) // first: the app may be closed meanwhile
  await Promise.all([removeUserStorage(), resetCache(), clearResponseCache()])
  await clearCookies()
  await configureRestClient()
  await setGraphQLClientLink() // the old one would go on sending the cookies that it was built with
  endSession()
}

/** Signed out by hand: what was saved just before gets through first. In any other case there is no session for it. */
export const isByHand = (options: LogoutOptions): options is LogoutOptions & { readonly type: string } =>
  options.type === 'manual' || options.type === 'end_become'

/**
 * Signs out, whatever the platform answers. Rejects when the device could not forget the session. False when nobody knows
 * whether the platform has all that was saved.
 */
export async function performLogout(options: LogoutOptions = {}): Promise<boolean> {
  const hasAllArrived = !isByHand(options) || (await haveChangesArrived(LONGEST_FAREWELL))
  endSession()
  try {
    await sayGoodbye(options)
    if (options.type === 'manual') await emptyTray().catch(() => {}) // no reason to stay signed in
    await forgetSession()
    return hasAllArrived
  } catch (error) {
    resumeSession()
    throw error
  }
}
