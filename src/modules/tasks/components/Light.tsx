import { StyleSheet, View } from 'react-native'

import { EllipseGradient } from '@/orlim/illustrations/EllipseGradient'

/** Falls onto lists that ask nothing more of anybody. It belongs behind the whole screen: inside one, its edges show. */
export const Light = () => (
  <View pointerEvents="none" style={styles.light}>
    <EllipseGradient />
  </View>
)

const styles = StyleSheet.create({ light: { ...StyleSheet.absoluteFill, overflow: 'hidden' } })
