import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback } from 'react'

import { log } from './log'

/** Records the event each time the screen comes into view. */
export function useTrackTabScreenView(eventName: string, properties?: Record<string, unknown>): void {
  useFocusEffect(
    useCallback(() => {
      log(eventName, properties)
      // A new record of properties at every render must not count as a new view.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, [eventName]),
  )
}
