import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useEffectEvent } from '@/platform/useEffectEvent'

const COMES_UP_FOR = 700

/**
 * Lies over what comes up uninvited, which can be pressed once it has been up for a moment: a finger that was meant for
 * what it covers would press its buttons, or close it unseen.
 */
export function OnceUp({ onSeen }: { onSeen?: () => void }) {
  const [hasComeUp, setHasComeUp] = useState(false)
  const handleTime = useEffectEvent(() => {
    setHasComeUp(true)
    onSeen?.()
  })
  useEffect(() => {
    const timer = setTimeout(() => handleTime(), COMES_UP_FOR)
    return () => clearTimeout(timer)
  }, [])
  return !hasComeUp && <View aria-hidden style={styles.cover} />
}

const styles = StyleSheet.create({
  // Nobody sees this colour. Without one, swipes would go through to a sheet below.
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
})
