import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

/** Runs each time somebody comes back to the screen, but not when it opens. */
export function useOnReturn(callback: () => unknown): void {
  const isFocused = useIsFocused()
  const wasLeft = useRef(false)
  const handleReturn = useEffectEvent(callback)

  useEffect(() => {
    if (isFocused && wasLeft.current) handleReturn()
    wasLeft.current = !isFocused
  }, [isFocused])
}
