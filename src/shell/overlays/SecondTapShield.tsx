import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { navigationRef } from '@/core/navigation'

/** The second of two taps comes within this time; nobody has read the new screen by then. */
const STANDS_FOR = 700

interface LevelState {
  type?: string
  index?: number
  routes: readonly { key?: string; state?: LevelState }[]
}

const getFocused = (state: LevelState | undefined) => state?.routes[state.index ?? state.routes.length - 1]

/** Whether a stack shows another screen now, however that came. Tabs are there to be changed quickly. */
function hasMoved(before: LevelState | undefined, now: LevelState | undefined): boolean {
  const [was, is] = [getFocused(before), getFocused(now)]
  if (!was || !is) return false // its navigator has just come, or gone
  return was.key === is.key ? hasMoved(was.state, is.state) : now?.type === 'stack'
}

/**
 * Stands over a screen for a moment when it has taken the place of another one: the second of two taps on what led there
 * would press whatever lies under the finger now.
 */
export function SecondTapShield() {
  const [isUp, setIsUp] = useState(false)
  useEffect(() => {
    let latest: LevelState | undefined = navigationRef.getRootState()
    let timer: ReturnType<typeof setTimeout>
    const stop = navigationRef.addListener('state', () => {
      const before = latest
      latest = navigationRef.getRootState()
      if (!hasMoved(before, latest)) return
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
