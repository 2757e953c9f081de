import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { VectorIcon, type VectorIconName } from '@/orlim/icons/VectorIcon'

/** A detail of a shift on a line of its own, or one of several on the same line. */
export const IconText = ({ icon, children }: PropsWithChildren<{ icon: VectorIconName }>) => (
  <View style={styles.detail}>
    <VectorIcon icon={icon} size="small" color="grey600" />
    <TextComponent fontSize="14" numberOfLines={1} style={styles.text}>
      {children}
    </TextComponent>
  </View>
)

/** Stands between two of them. */
export const Dot = () => <View style={styles.dot} />

/** Holds several of them; what doesn't fit goes on below. */
export const Details = ({ children }: PropsWithChildren) => <View style={styles.details}>{children}</View>

const styles = StyleSheet.create({
  detail: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s4, flexShrink: 1 },
  text: { flexShrink: 1 },
  dot: {
    width: dimensions.s4,
    height: dimensions.s4,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.grey600,
  },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: dimensions.s8 },
})
