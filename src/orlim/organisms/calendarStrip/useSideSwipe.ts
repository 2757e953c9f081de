import { useMemo, useState } from 'react'
import { Animated, PanResponder } from 'react-native'

const ENOUGH = 56

/** Follows a finger that moves sideways, and tells which way it went. */
export function useSideSwipe(onSwipe: (step: 1 | -1) => void) {
  const [offset] = useState(() => new Animated.Value(0))
  const responder = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
          Math.abs(dx) > 12 && Math.abs(dx) > 2 * Math.abs(dy),
        onPanResponderMove: (_event, { dx }) => offset.setValue(dx / 3),
        onPanResponderRelease: (_event, { dx }) => {
          if (Math.abs(dx) > ENOUGH) onSwipe(dx < 0 ? 1 : -1)
          Animated.spring(offset, { toValue: 0, useNativeDriver: false }).start()
        },
        onPanResponderTerminate: () => offset.setValue(0),
      }),
    [offset, onSwipe],
  )
  return { panHandlers: responder.panHandlers, offset }
}
