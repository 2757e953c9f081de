import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { navigationRef } from '@/core/navigation'

/** The second of two taps comes within this time; nobody has read the new screen by then. */
const STANDS_FOR = 600

interface LevelState {
  type?: string
  index?: number
  routes: readonly { state?: LevelState }[]
}

/** How many screens somebody could go back from, over all stacks that lie inside each other. Tabs don't count. */
function getDepth(state: LevelState | undefined): number {
  if (!state) return 0
  const { type, routes, index = routes.length - 1 } = state
  return (type === 'stack' ? index : 0) + getDepth(routes[index]?.state)
}

/**
 * Stands over a screen for a moment when somebody has gone forwards or back: the second of two taps on what led there
 * would press whatever lies under the finger now.
 */
export function SecondTapShield() {
  const [isUp, setIsUp] = useState(false)
  useEffect(() => {
    let depth = getDepth(navigationRef.getRootState())
    let timer: ReturnType<typeof setTimeout>
    const stop = navigationRef.addListener('state', () => {
      const before = depth
      depth = getDepth(navigationRef.getRootState())
      if (depth === before) return
      clearTimeout(timer)
      timer = setTimeout(() => setIsUp(false), STANDS_FOR)
      setIsUp(true)
    })
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [])
  return isUp && <View testID="second-tap-shield" aria-hidden style={StyleSheet.absoluteFill} />
}
