import { useEffect } from 'react'

import { authStore } from '@/session'

import { useStart } from '../start/useStart'
import { startSignedIn } from './startSignedIn'

/** Runs the signed-in start-up once; true when it is done. */
export function useSignedInStart(): boolean {
  const state = useStart({ type: 'LoggedInFlow', hint: 'Network error: ', run: startSignedIn })
  useEffect(() => {
    if (state !== 'running') authStore().setCacheSocial(state === 'done')
  }, [state])
  return state === 'done'
}
