import { log, logEvents } from '@/core/analytics'
import { pause } from '@/core/network'
import { phoneStorage, removeUserStorage, setPhoneStorageItem } from '@/core/storage'
import { resetCache, setGraphQLClientLink } from '@/data/graphql'
import { clearCookies, endSession, haveChangesArrived, HttpError, resumeSession } from '@/data/http'
import { clearResponseCache, configureRestClient } from '@/data/rest'
import { notifications } from '@/platform/notifications'

import { authStore } from '../authStore'
import { beginFarewell, sayFarewell } from './farewell'

export interface LogoutOptions {
  /**
   * Why the session ends; worked out from the stored session when not given. After "manual" and "end_become", somebody else
   * may use the phone: it gets no more of this person's messages.
   */
  readonly type?: string
  readonly disableTracking?: boolean
  readonly errorMessage?: string
  /** How long somebody waits for what they have saved, and again for the platform to hear of them, in milliseconds. */
  readonly patience?: number
}

/** Signed out by hand: what was saved just before gets through first. In any other case there is no session for it. */
export const isByHand = (type: string | undefined) => type === 'manual' || type === 'end_become'

/** What analytics may know of a failure: never the request, the answer or the error itself. */
const describe = (failure: unknown) => ({
  message: failure instanceof Error ? failure.message : 'Unknown failure',
  ...(failure instanceof HttpError && { status: failure.status }),
})

async function endOfPatience(patience: number) {
  await pause(patience)
  throw new Error('No answer in time')
}

/** Ends the session on the platform where there is one. A platform that can't be reached keeps nobody here. */
async function endPlatformSession({ type, disableTracking, errorMessage }: LogoutOptions, patience: number) {
  const farewell = await beginFarewell(isByHand(type))
  const properties = {
    logout_type: type ?? (farewell.session ? 'session_expired' : 'no_cookies'),
    error: errorMessage,
    backendAuth: true,
  }
  try {
    if (farewell.session) await Promise.race([sayFarewell(farewell), endOfPatience(patience)])
    if (!disableTracking) log(logEvents.logout.success, properties)
  } catch (failure) {
    if (!disableTracking) log(logEvents.logout.failure, { ...properties, exception: describe(failure) })
  }
}

/** Takes what has been shown out of the phone's tray. */
async function emptyTray() {
  const shown = await notifications.getDelivered()
  await Promise.all(shown.map(({ identifier }) => notifications.dismiss(identifier)))
}

/** Forgets everything on the device that belongs to the session, what is still on its way included. */
async function forgetSession() {
  authStore().setCacheSocial(false) // first: the app may be closed meanwhile
  await Promise.all([removeUserStorage(), resetCache(), clearResponseCache()])
  await clearCookies()
  await configureRestClient()
  await setGraphQLClientLink() // the old one would go on sending the cookies that it was built with
  endSession()
}

/** Keeps the type of a sign-out by hand while it runs: if the app is closed meanwhile, the next start ends it. */
const UNFINISHED = 'unfinished_sign_out'

export const getUnfinishedLogout = () => phoneStorage.getString(UNFINISHED)

/**
 * Signs out, whatever the platform answers. Rejects when the device could not forget the session. False when nobody knows
 * whether the platform has all that was saved.
 */
export async function performLogout(options: LogoutOptions = {}): Promise<boolean> {
  const { type, patience = 5_000 } = options
  if (type && isByHand(type)) setPhoneStorageItem(UNFINISHED, type)
  const hasAllArrived = !isByHand(type) || (await haveChangesArrived(patience))
  endSession()
  try {
    await endPlatformSession(options, patience)
    if (isByHand(type)) await emptyTray().catch(() => {}) // no reason to stay signed in
    await forgetSession()
    return hasAllArrived
  } catch (error) {
    resumeSession()
    throw error
  } finally {
    phoneStorage.remove(UNFINISHED) // after a failure, too: the next start would sign out whoever is there by then
  }
}
