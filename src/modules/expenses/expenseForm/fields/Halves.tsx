import { Children, type PropsWithChildren } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

/** What the longest labels need to stand on one line: with one on two, the boxes would stand askew. */
const LABEL_ROOM = 170

/** Two fields that say one thing share a line, where there is room for both. */
export function Halves({ children }: PropsWithChildren) {
  const { fontScale } = useWindowDimensions()
  return (
    <View style={styles.line}>
      {Children.map(
        children,
        child => child && <View style={[styles.half, { flexBasis: LABEL_ROOM * fontScale }]}>{child}</View>,
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: dimensions.s16, rowGap: dimensions.s12 },
  half: { flexGrow: 1, flexShrink: 1 },
})
