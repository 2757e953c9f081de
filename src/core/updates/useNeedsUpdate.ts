import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useState } from 'react'

import { deviceConsole } from '@/core/logging'

import { checkNeedsUpdate } from './neededUpdate'

/** Whether there is something newer than this app; asked again each time the screen comes into view. */
export function useNeedsUpdate(): boolean {
  const [needsUpdate, setNeedsUpdate] = useState(false)
  useFocusEffect(
    useCallback(() => {
      checkNeedsUpdate().then(
        update => setNeedsUpdate(update.needsUpdate),
        (error: unknown) => deviceConsole.error('Could not look for an update', String(error)),
      )
    }, []),
  )
  return needsUpdate
}
