import { resetAllSingletonCollections } from '@/core/state'
import { isSessionReplaced } from '@/core/storage'
import { isChangeCut, setupHttpRequestInterceptor, setUpHttpInterceptor } from '@/data/http'
import { loadingStore } from '@/orlim/stores/loadingStore'
import { cancelQuestions } from '@/platform/alert'

import {
  abandonSignIn,
  getUnfinishedLogout,
  isByHand,
  performLogout,
  type LogoutOptions,
} from './authentication'
import { beginAnew } from './beginAnew'
import { noteCutChange } from './cutChange'
import { loggedInStore } from './loggedInStore'

/** The sign-out that runs. When a session expires, many requests fail at once, and each may ask for one: they share it. */
let underway: Promise<boolean> | undefined

/**
 * Resolves once no sign-out runs any more, however it went: until then, it would take a new session with it. One during
 * which the app was closed begins again, or whoever opens it next would be the person who has left.
 */
export async function untilSignedOut(): Promise<void> {
  const type = getUnfinishedLogout()
  await (type ? signOut({ type }) : underway)?.catch(() => {})
}

async function run(options: LogoutOptions) {
  abandonSignIn()
  loadingStore().setLoading(true) // the platform may take its time, and nothing may be pressed meanwhile
  try {
    if (isChangeCut()) await noteCutChange()
    // Refused is only the session that this tab knows. Where another tab has signed in since, this one follows it.
    if (!isByHand(options.type) && (await isSessionReplaced())) {
      await beginAnew()
      return true
    }
    const hasAllArrived = await performLogout(options)
    if (loggedInStore().isLoggedIn) cancelQuestions() // or the next person would answer them
    await loggedInStore().setIsLoggedIn(false)
    // Only now are the signed-in screens gone, which read records that must be there.
    await resetAllSingletonCollections()
    return hasAllArrived
  } finally {
    loadingStore().setLoading(false)
  }
}

/**
 * Signs the person out. It needs no screen: while the app starts, a lost line takes all screens away, and the sign-out goes
 * on. False when what they saved just before may be lost.
 */
export function signOut(options: LogoutOptions = {}): Promise<boolean> {
  underway ??= run(options).finally(() => (underway = undefined))
  return underway
}

/**
 * Gives every request the session, and signs out when one finds it ended. To be called once, before the first
 * request: it holds for as long as the app runs.
 */
export function watchSession(): void {
  setupHttpRequestInterceptor()
  setUpHttpInterceptor(async details => {
    void signOut({ errorMessage: JSON.stringify(details) }) // the request that noticed need not wait for it
  })
}

const actions = { logout: signOut }

/** What a screen can do about the session. */
export const useAuthActions = () => actions
