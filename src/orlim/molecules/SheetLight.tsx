/*
 * Spreads a gradient over the place that the caller's `style` gives it, and lets touches through
 * to what lies below.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { EllipseGradient } from '@/orlim/illustrations/EllipseGradient'

/** The background of a sheet that has good news. */
export const SheetLight = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View pointerEvents="none" style={[style, styles.sheet]}>
    <EllipseGradient style={styles.light} preserveAspectRatio="xMidYMid slice" />
  </View>
)

/**
 * `sheet` comes after the caller's style, so whatever the gradient draws beyond the edges stays
 * cut off.
 */
const styles = StyleSheet.create({
  sheet: { overflow: 'hidden' },
  light: { ...StyleSheet.absoluteFill, aspectRatio: undefined },
})
