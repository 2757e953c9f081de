import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useRef } from 'react'

import { readingFocus } from '@/platform/readingFocus'

/** Whoever comes back to a screen by keyboard or screen reader goes on where they left it. */
export function useReadingPlace() {
  const goBack = useRef<() => void>(undefined)
  useFocusEffect(
    useCallback(() => {
      goBack.current?.()
      return () => {
        goBack.current = readingFocus.remember()
      }
    }, []),
  )
}
