/*
 * Holds the place of the swap card while its data loads: two squares with a bar between them,
 * pulsing inside the same frame as the real card.
 */
import { StyleSheet, View } from 'react-native'

import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

import { swapStyles } from './swapStyles'

/** The card of a swap that is still to come. */
export const SwapSkeleton = () => (
  <View style={[swapStyles.card, styles.card]}>
    <Pulse from={1} to={0.75}>
      <View style={styles.row}>
        <View style={styles.block} />
        <View style={styles.rest}>
          <View style={[styles.block, styles.title]} />
        </View>
        <View style={styles.block} />
      </View>
    </Pulse>
  </View>
)

/**
 * In the style list title comes after block, so its width wins while the block's height stays.
 * With only 150 of free room, the bar shrinks from 200 to 150.
 */
const styles = StyleSheet.create({
  card: { justifyContent: 'center', height: 50, paddingHorizontal: dimensions.s16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 },
  rest: { flex: 1 },
  block: {
    width: dimensions.s20,
    height: dimensions.s20,
    borderRadius: borderRadius.abs04,
    backgroundColor: colors.grey200,
  },
  title: { width: 200, maxWidth: '100%' },
})
