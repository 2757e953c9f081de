import { Children, type PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

/**
 * Buttons to choose from, as wide as each other while their words fit. Otherwise each takes what its word needs, and if
 * the row is too short for that, they stand below each other. They fill their places by themselves, without `fullWidth`.
 */
export const ButtonRow = ({ children }: PropsWithChildren) => (
  <View style={styles.row}>
    {Children.map(children, button => (
      <View style={styles.place}>{button}</View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: dimensions.s16 },
  place: { flexGrow: 1, minWidth: '44%', maxWidth: '100%' },
})
