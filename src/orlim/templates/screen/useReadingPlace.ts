import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useRef } from 'react'
import type { View } from 'react-native'

import { readingFocus } from '@/platform/readingFocus'

/**
 * Whoever comes back to a screen by keyboard or screen reader goes on where they left it. Not at the tab that led away:
 * the next press would do so again. The answer is for the view around the screen.
 */
export function useReadingPlace() {
  const screen = useRef<View>(null)
  const goBack = useRef<() => void>(undefined)
  useFocusEffect(
    useCallback(() => {
      goBack.current?.()
      return () => {
        goBack.current = readingFocus.remember(screen.current)
      }
    }, []),
  )
  return screen
}
