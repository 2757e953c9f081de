/*
 * Draws a card that is one large button: a title, whatever the caller puts beneath it, and a mark
 * that it leads on. Where it leads is up to the caller's onPress.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { LeadsOnMark } from '@/orlim/icons/marks'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

interface EntryCardProps {
  /**
   * Without an icon the whole tile is left out, not just its picture, and the texts begin at the
   * card's padding.
   */
  icon?: GlyphName
  /**
   * Kept to one line, so a long title is cut off; longer text belongs in the children.
   */
  title: string
  onPress: () => void
}

/** A card that leads somewhere, above the month's days. */
export const EntryCard = ({ icon, title, onPress, children }: PropsWithChildren<EntryCardProps>) => (
  <Card>
    <Touchable style={styles.entry} onPress={onPress}>
      {icon && (
        <View style={styles.tile}>
          <TokenIcon name={icon} size="s24" color="radical1000" />
        </View>
      )}
      <View style={styles.texts}>
        <TextComponent fontSize="16" fontWeight="medium" numberOfLines={1}>
          {title}
        </TextComponent>
        {children}
      </View>
      <LeadsOnMark />
    </Touchable>
  </Card>
)

/**
 * The texts take the width that is left, which pushes the mark to the far edge. They are at least
 * as high as the tile, so a lone title is centred at the same height with or without an icon.
 */
const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    paddingHorizontal: dimensions.s16,
    paddingVertical: dimensions.s12,
  },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s36,
    height: dimensions.s36,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.radical100,
  },
  texts: { flex: 1, justifyContent: 'center', minHeight: dimensions.s36 },
})
