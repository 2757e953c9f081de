import { useEffect } from 'react'

import { appState } from '@/platform/appState'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Runs each time somebody comes back to the app, for as long as that is wanted. */
export function useReturnToApp(callback: () => unknown, isWanted = true): void {
  const handleReturn = useEffectEvent(callback)
  useEffect(() => {
    if (!isWanted) return
    return appState.onChange(state => {
      if (state === 'active') handleReturn()
    })
  }, [isWanted])
}
