import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'

import { useReturnToApp } from './useReturnToApp'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Runs each time somebody comes back to the app with this screen open: a day may have passed, or a manager decided. */
export function useOnReturnToApp(callback: () => unknown): void {
  useReturnToApp(callback, useIsFocused())
}

/** Runs each time somebody comes back to the screen, be it from another one or from another app; not when it opens. */
export function useOnReturn(callback: () => unknown): void {
  const isFocused = useIsFocused()
  const wasLeft = useRef(false)
  const handleReturn = useEffectEvent(callback)
  useOnReturnToApp(callback)

  useEffect(() => {
    if (isFocused && wasLeft.current) handleReturn()
    wasLeft.current = !isFocused
  }, [isFocused])
}
