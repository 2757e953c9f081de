import { createReachability } from './createReachability'
import type { Reachability } from './types'

/** `navigator.onLine` stays true when only the platform is gone, so it is no more than a hint to ask again. */
export const reachability: Reachability = createReachability(listener => {
  window.addEventListener('online', listener)
  window.addEventListener('offline', listener)
  return () => {
    window.removeEventListener('online', listener)
    window.removeEventListener('offline', listener)
  }
})
