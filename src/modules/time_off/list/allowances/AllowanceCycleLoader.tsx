import { StyleSheet, View } from 'react-native'

import { Loader } from '@/orlim/atoms/Loader'
import { borderRadius, colors } from '@/orlim/foundations/classicTheme'

/** As high as the card that it stands for, so that nothing below moves. */
export const ALLOWANCE_CARD_HEIGHT = 128

export const AllowanceCycleLoader = () => (
  <View style={styles.card}>
    <Loader />
  </View>
)

const styles = StyleSheet.create({
  card: { height: ALLOWANCE_CARD_HEIGHT, borderRadius: borderRadius.abs08, backgroundColor: colors.white },
})
