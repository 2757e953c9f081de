import { useCallback } from 'react'

import { resetAllSingletonCollections } from '@/core/state'

import { performLogout, type LogoutOptions } from './authentication'
import { authStore } from './authStore'
import { useLoggedIn } from './LoggedInProvider'

/** An expired session fails many things at once, and several of them may ask for the sign-out. */
let underway: Promise<void> | undefined

/** Resolves once no sign-out runs any more, however it went: until then, it would take a new session with it. */
export const untilSignedOut = async (): Promise<void> => underway?.catch(() => {})

/** What a screen can do about the session. `logout` stays the same function from one render to the next. */
export function useAuthActions() {
  const { setIsLoggedIn } = useLoggedIn()

  const logout = useCallback(
    (options?: LogoutOptions): Promise<void> => {
      const signOut = async () => {
        await performLogout(options)
        await setIsLoggedIn(false)
        authStore().setCacheSocial(false)
        // Only now are the signed-in screens gone, which read records that must be there.
        await resetAllSingletonCollections()
      }
      underway ??= signOut().finally(() => (underway = undefined))
      return underway
    },
    [setIsLoggedIn],
  )

  return { logout }
}
