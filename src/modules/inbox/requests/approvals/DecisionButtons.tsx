/*
 * Places two given buttons in a row; both halves have the same flex, so a longer label doesn't
 * make its side wider.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

interface DecisionButtonsProps {
  reject: ReactNode
  approve: ReactNode
}

/** Side by side, each as wide as the other. */
export const DecisionButtons = ({ reject, approve }: DecisionButtonsProps) => (
  <View style={styles.row}>
    <View style={styles.half}>{reject}</View>
    <View style={styles.half}>{approve}</View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: dimensions.s16 },
  half: { flex: 1 },
})
