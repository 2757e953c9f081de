import { Children, type PropsWithChildren, type ReactNode } from 'react'
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native'

import { i18n } from '@/core/i18n'
import { bindMarks } from '@/core/text'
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
  /** Figures of one width: for amounts and times that stand below each other, or run. */
  tabular?: boolean
  style?: StyleProp<TextStyle>
}

/** Languages whose compounds are written as one word, often a longer one than fits into a card. */
const HAS_LONG_WORDS = /^(de|nl|sv)\b/
/** A page hyphenates short words, too, unless it is told not to. Phones ignore this style. */
const hyphenated: object = { hyphens: 'auto', hyphenateLimitChars: '14 5 5' }

/** Lines of about the same length: a centred text must not leave a single word on its last one. Phones have a property. */
const balanced: object = { textWrap: 'balance' }

const drawWords = (children: ReactNode) =>
  typeof children === 'string'
    ? bindMarks(children)
    : Children.map(children, child => (typeof child === 'string' ? bindMarks(child) : child))

/** The one text element: nearly every word in the app is drawn by it. */
export function TextComponent({
  fontSize = '14',
  color = 'grey1000',
  fontWeight,
  uppercase = false,
  underline = false,
  textAlign = 'left',
  tabular = false,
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
    fontVariant: tabular ? ['tabular-nums'] : undefined,
    minWidth: 0, // in a browser, a long word in a row would push its neighbours out instead of breaking
  }
  const isCentered = textAlign === 'center'
  const breaksWords = HAS_LONG_WORDS.test(i18n.language)
  return (
    <Text
      textBreakStrategy={isCentered ? 'balanced' : undefined}
      android_hyphenationFrequency={breaksWords ? 'normal' : 'none'}
      {...textProps}
      accessibilityRole={accessibilityRole}
      accessibilityLiveRegion={accessibilityRole === 'alert' ? 'polite' : undefined} // the role alone is silent on phones
      onPress={onPress}
      style={[ownStyle, breaksWords && hyphenated, isCentered && balanced, style]}
    >
      {drawWords(children)}
    </Text>
  )
}
