/*
 * Fills the place of a map with an animated placeholder. One animated value runs from 0 to 1 in a
 * loop and is mapped to the horizontal shift of a gradient strip, which the ground clips at its
 * edges.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { hasNativeDriver } from '@/platform/nativeDriver'

interface SkeletonProps {
  containerWidth: number
  containerStyle?: StyleProp<ViewStyle>
  /** How long a gleam takes to pass, in milliseconds. */
  duration: number
}

/**
 * The outer greys match the ground, so the strip has no visible edge.
 */
const GLEAM = [colors.grey400, colors.grey000, colors.grey400] as const

/** Lies over a map until there is one: a grey ground over which a gleam passes again and again. */
export function Skeleton({ containerWidth, containerStyle, duration }: SkeletonProps) {
  // Kept in state so that a new render goes on with the same value instead of starting the gleam
  // afresh.
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const passing = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }),
    )
    passing.start()
    // Without this, the old loop would run on after unmounting or beside a new one when the
    // duration changes.
    return () => passing.stop()
  }, [progress, duration])
  // At a width of 300 the strip is 90 wide and moves from -150 to 300, so it is out of sight at
  // both ends.
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [-containerWidth / 2, containerWidth],
  })

  return (
    <View aria-hidden style={[styles.ground, { width: containerWidth }, containerStyle]}>
      <Animated.View style={[styles.gleam, { transform: [{ translateX }] }]}>
        <LinearGradient colors={GLEAM} start={LEFT} end={RIGHT} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  )
}

const LEFT = { x: 0, y: 0 }
const RIGHT = { x: 1, y: 0 }

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', borderRadius: dimensions.s4, backgroundColor: colors.grey400 },
  gleam: { width: '30%', height: '100%', opacity: 0.3 },
})
