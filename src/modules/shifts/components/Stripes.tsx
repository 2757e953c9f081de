import { StyleSheet, View } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'

const COUNT = 7

/** Lies over a bar and is cut off by it: its shift is about to be swapped. */
export const Stripes = () => (
  <View style={[StyleSheet.absoluteFill, styles.stripes]}>
    {Array.from({ length: COUNT }, (_, index) => (
      <View key={index} style={styles.stripe} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  stripes: { alignItems: 'center', justifyContent: 'space-around' },
  stripe: { width: 16, height: 2, backgroundColor: colors.white, transform: [{ rotate: '-45deg' }] },
})
