/*
 * Draws a round mark for a status. The disc and the ring share one base style, so rows stay
 * aligned whichever of them is shown.
 */
import { StyleSheet, View } from 'react-native'

import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'
import type { GlyphName } from '@/orlim/icons/IconFont'

interface StatusMarkProps {
  /**
   * The disc needs a colour as well: with just one of the two, the ring is drawn.
   */
  icon?: GlyphName
  color?: ColorName
}

/** A coloured disc with a glyph on it, or an empty ring for what is still open. */
export const StatusMark = ({ icon, color }: StatusMarkProps) =>
  icon && color ? (
    <View style={[styles.mark, { backgroundColor: colors[color] }]}>
      <Icon name={icon} size="xxs" color={colors.white} />
    </View>
  ) : (
    <View style={[styles.mark, styles.ring]} />
  )

const styles = StyleSheet.create({
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s24,
    height: dimensions.s24,
    borderRadius: borderRadius.abs999,
  },
  ring: { borderWidth: 3, borderColor: colors.grey400 },
})
