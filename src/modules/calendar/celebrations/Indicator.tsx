import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, spacing } from '@/orlim/foundations/tokens'
import { useEffectEvent } from '@/platform/useEffectEvent'

const SHOWN_FOR = 5000

interface RunningBarProps {
  paused: boolean
  onEnd?: () => void
}

/** Fills while its slide is shown. A pause leaves it where it is, and it goes on from there. */
function RunningBar({ paused, onEnd }: RunningBarProps) {
  const progress = useSharedValue(0)
  const handleEnd = useEffectEvent(() => onEnd?.())

  useEffect(() => {
    if (paused) return
    const settings = {
      duration: (1 - progress.value) * SHOWN_FOR,
      easing: Easing.linear,
      reduceMotion: ReduceMotion.Never, // or the slides would rush by for those who want less of it
    }
    progress.value = withTiming(1, settings, isFinished => {
      if (isFinished) scheduleOnRN(handleEnd)
    })
    return () => cancelAnimation(progress)
  }, [paused, progress])

  const fill = useAnimatedStyle(() => ({ width: `${progress.value * 100}%` }))
  return <Animated.View style={[styles.fill, fill]} />
}

interface IndicatorProps {
  currentIndex: number
  total: number
  paused?: boolean
  onNext?: () => void
}

/** A bar for each slide: those before the current one are full. */
export const Indicator = ({ currentIndex, total, paused = false, onNext }: IndicatorProps) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.row}>
    {Array.from({ length: total }, (_, index) => (
      <View key={index} style={styles.bar}>
        {index < currentIndex && <View style={[styles.fill, styles.full]} />}
        {index === currentIndex && <RunningBar paused={paused} onEnd={onNext} />}
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing['3xs'] },
  bar: {
    flex: 1,
    height: 4,
    overflow: 'hidden',
    borderRadius: cornerRadius.sm,
    backgroundColor: baseColors.grey400,
  },
  fill: { height: '100%', borderRadius: cornerRadius.sm, backgroundColor: baseColors.grey1000 },
  full: { width: '100%' },
})
