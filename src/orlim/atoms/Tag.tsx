import { type StyleProp, View, type ViewStyle } from 'react-native'

import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon, type TokenIconSize } from '@/orlim/icons/TokenIcon'

import { TextComponent, type TextComponentProps } from './TextComponent'

export interface TagProps extends Pick<TextComponentProps, 'fontSize' | 'fontWeight' | 'uppercase'> {
  content: string
  color: ColorName
  /** Without it the background is a tint of `color`, the icon has the colour itself, and the words are dark. */
  tagColor?: ColorName
  iconName?: GlyphName
  iconColor?: ColorName
  iconSize?: TokenIconSize
  tagStyle?: StyleProp<ViewStyle>
}

const TINT = '22' // an alpha of 34 out of 255
const tintOf = (color: string) => (/^#[\da-f]{6}$/i.test(color) ? color + TINT : colors.grey200)

/** A small coloured label for a status or a category. */
export const Tag = ({
  content,
  color,
  tagColor,
  iconName,
  iconColor = color,
  iconSize = 's24',
  tagStyle,
  ...textProps
}: TagProps) => (
  <View
    style={[
      {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        minHeight: dimensions.s24, // more with large texts
        paddingHorizontal: dimensions.s8,
        borderRadius: 8,
        backgroundColor: tagColor ? colors[tagColor] : tintOf(colors[color]),
      },
      tagStyle,
    ]}
  >
    {iconName && (
      <View style={{ marginRight: dimensions.s8 }}>
        <TokenIcon name={iconName} color={iconColor} size={iconSize} />
      </View>
    )}
    <TextComponent
      textAlign="center"
      color={tagColor ? color : 'grey1000'} // hardly any colour can be read on its own tint
      {...textProps}
      style={{ flexShrink: 1 }}
    >
      {content}
    </TextComponent>
  </View>
)
