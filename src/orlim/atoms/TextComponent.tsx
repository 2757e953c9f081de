import type { PropsWithChildren } from 'react'
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native'

import {
  type ColorName,
  colors,
  type FontWeightName,
  hackFontWeight,
  letterSpacings,
  typographies,
  type TypographyName,
} from '@/orlim/foundations/classicTheme'

export interface TextComponentProps extends TextProps {
  fontSize?: TypographyName
  color?: ColorName
  fontWeight?: FontWeightName
  uppercase?: boolean
  underline?: boolean
  textAlign?: TextStyle['textAlign']
  style?: StyleProp<TextStyle>
}

/** The one text element: nearly every word in the app is drawn by it. */
export function TextComponent({
  fontSize = '14',
  color = 'grey1000',
  fontWeight,
  uppercase = false,
  underline = false,
  textAlign = 'left',
  onPress,
  accessibilityRole = onPress ? 'button' : 'none',
  style,
  children,
  ...textProps
}: PropsWithChildren<TextComponentProps>) {
  const ownStyle: TextStyle = {
    ...typographies[fontSize],
    ...hackFontWeight(fontWeight),
    color: colors[color],
    textAlign,
    textTransform: uppercase ? 'uppercase' : 'none',
    textDecorationLine: underline ? 'underline' : 'none',
    letterSpacing: uppercase ? letterSpacings.wide : undefined,
    minWidth: 0, // in a browser, a long word in a row would push its neighbours out instead of breaking
  }
  return (
    <Text {...textProps} accessibilityRole={accessibilityRole} onPress={onPress} style={[ownStyle, style]}>
      {children}
    </Text>
  )
}
