/*
 * Draws an icon in the middle of a rounded, coloured square, in one of two sizes.
 */
import { View } from 'react-native'

import { type BaseColorName, baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, dimens } from '@/orlim/foundations/tokens'
import { VectorIcon, type VectorIconName } from '@/orlim/icons/VectorIcon'

/**
 * The same key picks the square and is passed on as the icon's own size, so a new key must also be
 * a size that VectorIcon accepts.
 */
const sizes = {
  medium: { width: dimens.sm, height: dimens.sm, borderRadius: cornerRadius.lg },
  large: { width: dimens.md, height: dimens.md, borderRadius: cornerRadius.xl },
} as const

interface IconTileProps {
  icon: VectorIconName
  color: BaseColorName
  background: BaseColorName
  size?: keyof typeof sizes
}

/** Says of what kind a card is. */
export const IconTile = ({ icon, color, background, size = 'medium' }: IconTileProps) => (
  <View
    style={[
      sizes[size],
      { alignItems: 'center', justifyContent: 'center', backgroundColor: baseColors[background] },
    ]}
  >
    <VectorIcon icon={icon} size={size} color={color} />
  </View>
)
