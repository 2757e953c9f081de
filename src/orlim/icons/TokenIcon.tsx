import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { IconFont, type IconFontProps } from './IconFont'

/** The size scale, and one size more for the file and folder icons. */
export const tokenIconSizes = { ...dimensions, advanced: 36 } as const

export type TokenIconSize = keyof typeof tokenIconSizes

interface TokenIconProps {
  name: IconFontProps['name']
  size: TokenIconSize
  color: ColorName
}

/** A glyph of the icon font, sized and coloured by token names. Wrap it in a `Touchable` to press it. */
export const TokenIcon = ({ name, size, color }: TokenIconProps) => (
  <IconFont name={name} size={tokenIconSizes[size]} color={colors[color]} />
)
