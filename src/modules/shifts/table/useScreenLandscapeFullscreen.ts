import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useEffect } from 'react'
import { Keyboard } from 'react-native'

import { log } from '@/core/analytics'
import { useIsPortrait } from '@/core/hooks'
import { orientation } from '@/platform/orientation'

/** Whoever turns the phone only for a moment isn't reading sideways. */
const STAY = 3000

/** For a screen that may turn with the phone. On its side the phone shows nothing else: header and tab bar go. */
export function useScreenLandscapeFullscreen(eventName: string): { isPortrait: boolean } {
  const isPortrait = useIsPortrait()

  useEffect(() => {
    if (isPortrait) return
    Keyboard.dismiss() // Android leaves it up for a field that is only hidden
    const stay = setTimeout(() => log(eventName), STAY)
    return () => clearTimeout(stay)
  }, [isPortrait, eventName])

  useFocusEffect(
    useCallback(() => {
      void orientation.unlock()
      return () => void orientation.lockToPortrait()
    }, []),
  )
  return { isPortrait }
}
