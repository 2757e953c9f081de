import { useEffect, useState } from 'react'

import { authStore, useAuthActions } from '@/session'
import { currentSession, hasEndedSince } from '@/data/http'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { isLostLine } from '../start/reportStartFailure'
import { startSignedIn } from './startSignedIn'

/** Runs the signed-in start-up once; true when it is done. After a failure, the sign-out or the lost line follows. */
export function useSignedInStart(onAppReady: () => void): boolean {
  const { logout } = useAuthActions()
  const [isDone, setIsDone] = useState(false)

  const start = useEffectEvent(async () => {
    const session = currentSession()
    try {
      await startSignedIn()
      if (hasEndedSince(session)) return // the later answers were no records, and no screen could live on them
      setIsDone(true)
      onAppReady()
      authStore().setCacheSocial(true)
    } catch (error) {
      authStore().setCacheSocial(false)
      if (isLostLine(error, 'LoggedInFlow', 'Network error: ')) return
      // It failed because of a sign-out, and by now a finger may have signed the person in again.
      if (hasEndedSince(session)) return
      await logout({ type: 'emergency', errorMessage: String(error) })
    }
  })
  useEffect(() => {
    void Promise.resolve().then(start)
  }, [])

  return isDone
}
