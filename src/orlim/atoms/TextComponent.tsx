import type { PropsWithChildren } from 'react'
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native'

import { i18n } from '@/core/i18n'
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

/** Languages whose compounds are written as one word, often a longer one than fits into a card. */
const HAS_LONG_WORDS = /^(de|nl|sv)\b/
/** A page hyphenates short words, too, unless it is told not to. Phones ignore this style. */
const hyphenated: object = { hyphens: 'auto', hyphenateLimitChars: '14 5 5' }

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
  const breaksWords = HAS_LONG_WORDS.test(i18n.language)
  return (
    <Text
      android_hyphenationFrequency={breaksWords ? 'normal' : 'none'}
      {...textProps}
      accessibilityRole={accessibilityRole}
      accessibilityLiveRegion={accessibilityRole === 'alert' ? 'polite' : undefined} // the role alone is silent on phones
      onPress={onPress}
      style={[ownStyle, breaksWords && hyphenated, style]}
    >
      {children}
    </Text>
  )
}
