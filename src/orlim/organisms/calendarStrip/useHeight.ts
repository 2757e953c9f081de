import { useEffect, useState } from 'react'
import { Animated } from 'react-native'

/** A height that moves to its new value instead of jumping there. */
export function useHeight(height: number) {
  const [animated] = useState(() => new Animated.Value(height))
  useEffect(() => {
    Animated.timing(animated, { toValue: height, duration: 200, useNativeDriver: false }).start()
  }, [animated, height])
  return animated
}
