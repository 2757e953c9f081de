import { StyleSheet, View } from 'react-native'

import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

interface ProgressBarProps {
  /** How much is gone, in per cent. */
  progress: number
  barColor?: ColorName
}

/** Shows what is left: full at the beginning, empty at the end and beyond it. */
export function ProgressBar({ progress, barColor = 'viridian100' }: ProgressBarProps) {
  const left = Math.min(Math.max(100 - progress, 0), 100) || 0
  return (
    <View aria-hidden style={[styles.track, { backgroundColor: colors[barColor] }]}>
      <View style={[styles.bar, { width: `${left}%` }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  track: { height: dimensions.s8, overflow: 'hidden', borderRadius: borderRadius.abs999 },
  bar: { height: '100%', borderRadius: borderRadius.abs999, backgroundColor: colors.viridian1200 },
})
