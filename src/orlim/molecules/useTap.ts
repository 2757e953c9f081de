import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** A thumb rolls a little while it presses. */
const STILL_WITHIN = 16

/**
 * For a view that takes presses without being a button. A finger that goes further is swiping, wherever it lets go. Lists may
 * take it over, from which a `PanResponder` would keep them.
 */
export function useTap(onTap: (() => void) | undefined) {
  const start = useRef<{ pageX: number; pageY: number }>(undefined)
  return {
    onStartShouldSetResponder: () => !!onTap,
    onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = nativeEvent
    },
    onResponderMove: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      const { current } = start
      const hasLeft = current && Math.hypot(pageX - current.pageX, pageY - current.pageY) > STILL_WITHIN
      if (hasLeft) start.current = undefined
    },
    onResponderRelease: () => {
      if (start.current) onTap?.()
    },
  }
}
