import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'

import { appState } from '@/platform/appState'
import { useEffectEvent } from '@/platform/useEffectEvent'

/** Runs each time somebody comes back to the app with this screen open: a day may have passed, or a manager decided. */
export function useOnReturnToApp(callback: () => unknown): void {
  const isFocused = useIsFocused()
  const handleReturn = useEffectEvent(callback)

  useEffect(() => {
    if (!isFocused) return
    return appState.onChange(state => {
      if (state === 'active') handleReturn()
    })
  }, [isFocused])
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
