/*
 * Centres an icon in a rounded square, where the caller picks the glyph while size and colours are
 * fixed.
 */
import { StyleSheet, View } from 'react-native'

import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import type { IconFontProps } from '@/orlim/icons/IconFont'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

/** The small square that says what an entry is about. */
export const GlyphBadge = ({ icon }: { icon: IconFontProps['name'] }) => (
  <View style={styles.square}>
    <TokenIcon name={icon} size="s24" color="viridian1000" />
  </View>
)

/**
 * Width and height are set so that the square doesn't depend on the glyph's shape.
 */
const styles = StyleSheet.create({
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s32,
    height: dimensions.s32,
    borderRadius: borderRadius.abs012,
    backgroundColor: colors.viridian100,
  },
})
