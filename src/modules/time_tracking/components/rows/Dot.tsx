import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'

import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { hasNativeDriver } from '@/platform/nativeDriver'

/** For the end of a colour such as "#68CC45": the whole number from 0 to 255 that follows it is its alpha. */
export const intToHex = (value: number) => Math.floor(value).toString(16).padStart(2, '0')

const FAINT = 70
const STRONG = 150

/** Goes from 0 to 1 and back for as long as it is asked to. */
function usePulse(isPulsing: boolean) {
  const [strength] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isPulsing) return
    const turnTo = (toValue: number) =>
      Animated.timing(strength, { toValue, duration: 1000, useNativeDriver: hasNativeDriver })
    const pulse = Animated.loop(Animated.sequence([turnTo(1), turnTo(0)]))
    pulse.start()
    return () => {
      pulse.stop()
      strength.setValue(0)
    }
  }, [isPulsing, strength])
  return strength
}

interface DotProps {
  color: ColorName
  blinking?: boolean
}

/** Says that something is going on, with a halo that breathes while it lasts. */
export function Dot({ color, blinking = false }: DotProps) {
  const strength = usePulse(blinking)
  const backgroundColor = strength.interpolate({
    inputRange: [0, 1],
    outputRange: [FAINT, STRONG].map(alpha => colors[color] + intToHex(alpha)),
  })
  return (
    <Animated.View style={[styles.halo, { backgroundColor }]}>
      <View style={[styles.disc, { backgroundColor: colors[color] }]} />
    </Animated.View>
  )
}

/** The still one, on a label that has a colour of its own. */
export const TagDot = ({ color }: { color: ColorName }) => (
  <View style={[styles.halo, { backgroundColor: colors.white }]}>
    <View style={[styles.disc, { backgroundColor: colors[color] }]} />
  </View>
)

const styles = StyleSheet.create({
  halo: {
    width: dimensions.s16,
    height: dimensions.s16,
    padding: dimensions.s4,
    borderRadius: borderRadius.abs999,
  },
  disc: { width: dimensions.s8, height: dimensions.s8, borderRadius: borderRadius.abs999 },
})
