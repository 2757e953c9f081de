import { useEffect, useState } from 'react'
import { Animated } from 'react-native'

import { hasNativeDriver } from '@/platform/nativeDriver'

/** Something that fades in and out: how far it is (0 to 1), and whether there is still anything to draw. */
export function useFade(isVisible: boolean, duration = 200) {
  const [progress] = useState(() => new Animated.Value(0))
  const [isPresent, setIsPresent] = useState(isVisible)
  if (isVisible && !isPresent) setIsPresent(true)

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration,
      useNativeDriver: hasNativeDriver,
    })
    // A fading that is turned round before its end leaves things in place.
    animation.start(({ finished }) => finished && setIsPresent(isVisible))
  }, [progress, isVisible, duration])

  return { progress, isPresent }
}
