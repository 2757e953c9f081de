/*
 * Fills the time of the search with a looping drawing above two texts. One animated value runs
 * evenly from 0 to 1 in each round, and the hop of the pin and both waves are read off it, so they
 * can't drift apart.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { Circle, Path, Svg } from 'react-native-svg'

import { useTranslation } from '@/core/i18n'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { hasNativeDriver } from '@/platform/nativeDriver'

import { SheetTexts } from './SheetTexts'

const ROUND = 1600

/** A pin that hops, and a wave that goes out from where it comes down. */
function PinAnimation() {
  // Made once and kept over renders; a new value each time would cut the drawing off from the
  // running loop.
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const hopping = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: ROUND,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }),
    )
    hopping.start()
    return () => hopping.stop()
  }, [progress])

  // With 1600 ms a round, the pin is 20 up at 320 ms, down again at 640 ms, and rests until the
  // round ends.
  const hop = progress.interpolate({ inputRange: [0, 0.2, 0.4, 1], outputRange: [0, -20, 0, 0] })
  // `from` is the point in the round where the wave starts to spread. With 0.38 that is 608 ms,
  // just before the pin lands, and the wave has grown and faded by 1328 ms. It may be at most
  // 0.55, or the input range would pass 1 and no longer ascend.
  const wave = (from: number) => {
    const inputRange = [0, from, from + 0.45, 1]
    return {
      opacity: progress.interpolate({ inputRange, outputRange: [0, 0.5, 0, 0] }),
      transform: [{ scale: progress.interpolate({ inputRange, outputRange: [0.1, 0.1, 1, 1] }) }],
    }
  }
  return (
    <View aria-hidden style={styles.stage}>
      <Animated.View style={[styles.wave, wave(0.38)]} />
      <Animated.View style={[styles.wave, wave(0.52)]} />
      <Animated.View style={[styles.pin, { transform: [{ translateY: hop }] }]}>
        <Svg width={56} height={72} viewBox="0 0 56 72">
          <Path
            fill={colors.radical1000}
            d="M28 0C12.5 0 0 12.4 0 27.7 0 47.6 28 72 28 72s28-24.4 28-44.3C56 12.4 43.5 0 28 0Z"
          />
          <Circle cx={28} cy={28} r={11} fill={colors.white} />
        </Svg>
      </Animated.View>
    </View>
  )
}

/** While the phone looks for its position. */
export function MapLoading() {
  const { t } = useTranslation()
  return (
    <View accessibilityRole="progressbar" style={styles.page}>
      <PinAnimation />
      <SheetTexts
        title={t('screens.home.clock_in.geolocation.loading.title')}
        description={t('screens.home.clock_in.geolocation.loading.description')}
      />
    </View>
  )
}

/**
 * The waves are a third as high, 60, and the pin stands a sixth up, 30, so its tip comes down in
 * their middle.
 */
const WAVE_WIDTH = 180

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s16,
    padding: dimensions.s24,
  },
  stage: { width: 241, height: 157, alignItems: 'center', justifyContent: 'flex-end' },
  wave: {
    position: 'absolute',
    bottom: 0,
    width: WAVE_WIDTH,
    height: WAVE_WIDTH / 3,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.radical200,
  },
  pin: { marginBottom: WAVE_WIDTH / 6 },
})
