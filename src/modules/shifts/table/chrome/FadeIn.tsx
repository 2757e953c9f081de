/*
 * Fades its children in over one second when it mounts.
 */
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'

import { hasNativeDriver } from '@/platform/nativeDriver'

export function FadeIn({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  // The initializer runs once, so later renders keep the same value and don't start again from
  // transparent.
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: 1000, useNativeDriver: hasNativeDriver })
    fade.start()
    return () => fade.stop()
  }, [opacity])
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>
}
