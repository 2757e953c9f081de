import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useEffectEvent } from '@/platform/useEffectEvent'

const SEEN_AFTER = 700
/** Should nobody tell that it is up. It would be in the way for good. */
const SEEN_AT_LAST = 3000

interface OnceUpProps {
  /** For what slides up, which a busy phone begins late. */
  isUp?: boolean
  onSeen?: () => void
}

/**
 * Lies over what comes up uninvited, which can be pressed once it has been up for a moment: a finger that was meant for
 * what it covers would press its buttons, or close it unseen.
 */
export function OnceUp({ isUp = true, onSeen }: OnceUpProps) {
  const [hasComeUp, setHasComeUp] = useState(false)
  const handleTime = useEffectEvent(() => {
    setHasComeUp(true)
    onSeen?.()
  })
  useEffect(() => {
    const timer = setTimeout(() => handleTime(), isUp ? SEEN_AFTER : SEEN_AT_LAST)
    return () => clearTimeout(timer)
  }, [isUp])
  return !hasComeUp && <View aria-hidden style={styles.cover} />
}

const styles = StyleSheet.create({
  // Nobody sees this colour. Without one, swipes would go through to a sheet below.
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
})
