import { StyleSheet } from 'react-native'

import { borderRadius } from '@/orlim/foundations/classicTheme'
import { EllipseGradient } from '@/orlim/illustrations/EllipseGradient'

/** Falls onto a sheet that has good news. It is the first thing in there. */
export const SheetLight = () => <EllipseGradient style={styles.light} preserveAspectRatio="xMidYMid slice" />

const styles = StyleSheet.create({
  light: {
    ...StyleSheet.absoluteFill,
    aspectRatio: undefined,
    overflow: 'hidden',
    borderTopLeftRadius: borderRadius.abs016, // the sheet's own corners
    borderTopRightRadius: borderRadius.abs016,
  },
})
