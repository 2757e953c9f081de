/*
 * Centres an icon on a rounded square. Both colours are names from the theme: the background is
 * looked up in the palette here, while the icon's colour is handed on to TokenIcon as a name.
 */
import { StyleSheet, View } from 'react-native'

import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

interface IconTileProps {
  icon: GlyphName
  color: ColorName
  background: ColorName
}

/** As large as the calendar leaf that it stands below. */
export const IconTile = ({ icon, color, background }: IconTileProps) => (
  <View style={[styles.tile, { backgroundColor: colors[background] }]}>
    <TokenIcon name={icon} size="s24" color={color} />
  </View>
)

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s48,
    height: dimensions.s48,
    borderRadius: borderRadius.abs10,
  },
})
