import { useEffect, useState } from 'react'
import { Animated } from 'react-native'

import type { PulseComponent } from './types'

/** A view that breathes for as long as it is there. The system draws that; the app has nothing to do meanwhile. */
export const Pulse = function Pulse({ from, to, isStill = false, style, children }) {
  const [opacity] = useState(() => new Animated.Value(from))
  useEffect(() => {
    if (isStill) return
    const turnTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 1000, useNativeDriver: true })
    const pulse = Animated.loop(Animated.sequence([turnTo(to), turnTo(from)]))
    pulse.start()
    return () => {
      pulse.stop()
      opacity.setValue(from)
    }
  }, [opacity, from, to, isStill])
  return (
    <Animated.View aria-hidden style={[style, { opacity }]}>
      {children}
    </Animated.View>
  )
} satisfies PulseComponent
