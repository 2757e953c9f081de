import { useEffect } from 'react'

import { onNoticeEnd } from '@/core/network'
import { appState } from '@/platform/appState'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * Runs each time somebody comes back to the app, for as long as that is wanted: from another one, or once the platform can
 * be reached again.
 */
export function useReturnToApp(callback: () => unknown, isWanted = true): void {
  const handleReturn = useEffectEvent(callback)
  useEffect(() => {
    if (!isWanted) return
    const ends = [
      appState.onChange(state => {
        if (state === 'active') handleReturn()
      }),
      onNoticeEnd(isReturn => {
        if (!isReturn) handleReturn()
      }),
    ]
    return () => ends.forEach(end => end())
  }, [isWanted])
}
