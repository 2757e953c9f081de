import { iconSizes, type IconSizeName } from '@/orlim/foundations/tokens'

import { IconFont, type IconFontProps } from './IconFont'

export interface IconProps extends Omit<IconFontProps, 'size'> {
  size: IconSizeName
}

/** A glyph of the icon font in one of the theme's four icon sizes. */
export const Icon = ({ size, ...iconProps }: IconProps) => <IconFont {...iconProps} size={iconSizes[size]} />
