import { useNavigation } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

import { useReturnToApp } from './useReturnToApp'

/** Runs each time somebody comes back to the app with this screen open: a day may have passed, or a manager decided. */
export function useOnReturnToApp(callback: () => unknown): void {
  const navigation = useNavigation()
  useReturnToApp(() => navigation.isFocused() && callback())
}

/**
 * Runs each time somebody comes back to the screen, be it from another one or from another app; not when it opens. With
 * `toTab` a return to any screen of its tab counts, and none from one of them to another.
 */
export function useOnReturn(callback: () => unknown, { toTab = false } = {}): void {
  const screen = useNavigation()
  const navigation = (toTab && screen.getParent()) || screen
  const handleReturn = useEffectEvent(callback)
  useReturnToApp(() => navigation.isFocused() && callback())

  // By the events, and not by whether the screen is in front: that would draw it anew each time somebody comes or goes.
  useEffect(() => {
    let wasLeft = false
    const ends = [
      navigation.addListener('blur', () => void (wasLeft = true)),
      navigation.addListener('focus', () => wasLeft && handleReturn()),
    ]
    return () => ends.forEach(end => end())
  }, [navigation])
}
