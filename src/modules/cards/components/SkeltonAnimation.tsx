/*
 * Shows a bar with a band of light that crosses it again and again for as long as it is mounted.
 * One Animated.Value holds the band's offset: the effect drives it, and the render only binds it
 * to translateX.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { hasNativeDriver } from '@/platform/nativeDriver'

interface SkeltonAnimationProps {
  containerWidth: number
  /** Of one run of the light, in milliseconds. */
  duration: number
  containerStyle?: StyleProp<ViewStyle>
}

/** A light runs over the place where digits are still to come. */
export function SkeltonAnimation({ containerWidth, duration, containerStyle }: SkeltonAnimationProps) {
  // The initialiser runs on the first render only, so a later containerWidth doesn't move the
  // start. At a width of 200 the band is 60 wide (30%): it starts at -100, wholly left of the bar,
  // and ends at 200, just past it.
  const [translateX] = useState(() => new Animated.Value(-containerWidth / 2))

  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(translateX, {
        toValue: containerWidth,
        duration,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }),
    )
    run.start()
    // The loop has no end of its own, so it is stopped on unmounting and before a changed width or
    // duration starts another.
    return () => run.stop()
  }, [containerWidth, duration, translateX])

  return (
    <View aria-hidden style={[styles.bar, { width: containerWidth }, containerStyle]}>
      <Animated.View style={[styles.light, { transform: [{ translateX }] }]}>
        <LinearGradient
          colors={[colors.radical600, colors.grey000, colors.radical600]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.gradient}
        />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: dimensions.s24,
    overflow: 'hidden',
    borderRadius: borderRadius.abs04,
    backgroundColor: colors.radical600,
  },
  light: { width: '30%', height: '100%', opacity: 0.3 },
  gradient: { flex: 1 },
})
