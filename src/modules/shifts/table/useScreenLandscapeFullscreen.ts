import { useFocusEffect, useNavigation } from 'expo-router/react-navigation'
import { useCallback, useEffect } from 'react'

import { log } from '@/core/analytics'
import { useIsPortrait } from '@/core/hooks'
import { orientation } from '@/platform/orientation'

/** Whoever turns the phone only for a moment isn't reading sideways. */
const STAY = 3000

/** For a screen that may turn with the phone, and fills it when it lies on its side. */
export function useScreenLandscapeFullscreen(eventName: string): { isPortrait: boolean } {
  const navigation = useNavigation()
  const isPortrait = useIsPortrait()

  useEffect(() => {
    if (isPortrait) return
    const tab = navigation.getParent()
    tab?.setOptions({ tabBarStyle: { display: 'none' } })
    const stay = setTimeout(() => void log(eventName), STAY)
    return () => {
      clearTimeout(stay)
      tab?.setOptions({ tabBarStyle: undefined })
    }
  }, [navigation, isPortrait, eventName])

  useFocusEffect(
    useCallback(() => {
      void orientation.unlock()
      return () => void orientation.lockToPortrait()
    }, []),
  )
  return { isPortrait }
}
