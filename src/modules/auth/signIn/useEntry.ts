import { useLoggedIn } from '@/session'

import { signInDraft } from './form/signInDraft'

/** Lets somebody in who has signed in. The next person finds nothing in the form that they have typed. */
export function useEntry() {
  const { setIsLoggedIn } = useLoggedIn()
  return () => {
    signInDraft().reset()
    return setIsLoggedIn(true)
  }
}
