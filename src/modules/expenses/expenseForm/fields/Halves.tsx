import { Children, type PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

/** Two fields that say one thing share a line. */
export const Halves = ({ children }: PropsWithChildren) => (
  <View style={styles.line}>
    {Children.map(children, child => child && <View style={styles.half}>{child}</View>)}
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: dimensions.s16 },
  half: { flex: 1 },
})
