import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { IconFont, type IconFontProps } from '@/orlim/icons/IconFont'

const iconSizes = { ...dimensions, advanced: 36 } as const

interface IconProps {
  name: IconFontProps['name']
  size: keyof typeof iconSizes
  color: ColorName
}

/** A glyph in the theme's own words. It takes no presses: wrap it in a `Touchable` for that. */
export const Icon = ({ name, size, color }: IconProps) => (
  <IconFont name={name} size={iconSizes[size]} color={colors[color]} />
)
