/*
 * Shows a drawn receipt with a band of light that moves down and up over it until the component is
 * unmounted. One animated value runs from 0 to 1 and back in an endless loop, and its position is
 * derived from that value, so the sweep needs no new render. The sizes above the component set
 * both the drawing and the path of the light.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { shadows } from '@/orlim/foundations/primitives'
import { hasNativeDriver } from '@/platform/nativeDriver'

const WIDTH = 168
const HEIGHT = 232
/**
 * Height of the band, whose ray lies in its middle; the path below counts on that.
 */
const LIGHT = 56
/**
 * Milliseconds for one way, so down and up again take 2800.
 */
const SWEEP = 1400

/** What a receipt says, line by line: a name, prices on the right, and a total. */
const LINES = [
  { width: '50%', height: 12, marginBottom: 12 },
  { width: '100%', height: 6, marginBottom: 0 },
  { width: '75%', height: 6, marginBottom: 0 },
  { width: '90%', height: 6, marginBottom: 0 },
  { width: '60%', height: 6, marginBottom: 24 },
  { width: '40%', height: 16, marginBottom: 0, alignSelf: 'flex-end' },
] as const

/** A light goes over a receipt, to and fro, for as long as the platform reads it. */
export function ReadingAnimation() {
  const { t } = useTranslation()
  // Made once and kept for the life of the component. A new value on a later render would leave
  // the running loop moving one that is no longer drawn.
  const [way] = useState(() => new Animated.Value(0))

  useEffect(() => {
    // The easing slows down at both ends, which softens the turn. Only a transform hangs on this
    // value, and the native driver can animate that, unlike top or height.
    const sweepTo = (toValue: number) =>
      Animated.timing(way, {
        toValue,
        duration: SWEEP,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: hasNativeDriver,
      })
    const reading = Animated.loop(Animated.sequence([sweepTo(1), sweepTo(0)]))
    reading.start()
    // The loop has no end of its own, so it must be stopped when the component goes.
    return () => reading.stop()
  }, [way])

  // Goes from -28 to 204. With the ray 28 below the band's top, it travels from 0 to 232, exactly
  // from the upper edge of the receipt to the lower.
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [-LIGHT / 2, HEIGHT - LIGHT / 2] })
  // Being accessible as a whole, the drawing is one element with one label for a screen reader.
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('common.loading')}
      style={styles.room}
    >
      <View style={styles.receipt}>
        {LINES.map((line, index) => (
          <View key={index} style={[styles.line, line]} />
        ))}
        <Animated.View style={[styles.light, { transform: [{ translateY }] }]}>
          <LinearGradient
            colors={['rgba(255, 53, 94, 0)', 'rgba(255, 53, 94, 0.25)', 'rgba(255, 53, 94, 0)']}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.ray} />
        </Animated.View>
      </View>
    </View>
  )
}

/**
 * The receipt hides what hangs over its edges, which is half the band at each turn. The band
 * starts at top 0, so that translateY is measured from the receipt's edge.
 */
const styles = StyleSheet.create({
  room: { flex: 1, minHeight: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  receipt: {
    gap: dimensions.s12,
    width: WIDTH,
    height: HEIGHT,
    padding: dimensions.s24,
    overflow: 'hidden',
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.white,
    ...shadows.xs,
  },
  line: { borderRadius: borderRadius.abs04, backgroundColor: colors.grey200 },
  light: { position: 'absolute', left: 0, right: 0, top: 0, height: LIGHT, justifyContent: 'center' },
  ray: { height: 2, backgroundColor: colors.radical1000 },
})
