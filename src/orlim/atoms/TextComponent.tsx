import { Children, type PropsWithChildren, type ReactNode } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  useWindowDimensions,
} from 'react-native'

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

/** Every other language has longer words than English, and some of them fit into no card. */
const HAS_SHORT_WORDS = /^en\b/
/** A page hyphenates short words, too, unless it is told not to. Phones ignore this style. */
const hyphenated: object = { hyphens: 'auto', hyphenateLimitChars: '14 5 5' }

/** Lines of about the same length: a centred text must not leave a single word on its last one. Phones have a property. */
const balanced: object = { textWrap: 'balance' }

const drawWords = (children: ReactNode) =>
  typeof children === 'string'
    ? bindMarks(children)
    : Children.map(children, child => (typeof child === 'string' ? bindMarks(child) : child))

/** Android holds the letters to their limit, but not the height of their lines, which may then be cut. */
function LimitedText({ style, ...textProps }: TextProps) {
  const { fontScale } = useWindowDimensions()
  const { lineHeight } = StyleSheet.flatten(style)
  const share = (textProps.maxFontSizeMultiplier ?? fontScale) / fontScale
  return (
    <Text {...textProps} style={[style, !!lineHeight && share < 1 && { lineHeight: lineHeight * share }]} />
  )
}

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
  const breaksWords = !HAS_SHORT_WORDS.test(i18n.language)
  const Element = textProps.maxFontSizeMultiplier ? LimitedText : Text
  return (
    <Element
      textBreakStrategy={isCentered ? 'balanced' : undefined}
      android_hyphenationFrequency={breaksWords ? 'normal' : 'none'}
      onLongPress={onPress && textProps.selectable ? () => {} : undefined} // marks the text for copying
      {...textProps}
      accessibilityRole={accessibilityRole}
      accessibilityLiveRegion={accessibilityRole === 'alert' ? 'polite' : undefined} // the role alone is silent on phones
      onPress={onPress}
      style={[ownStyle, breaksWords && hyphenated, isCentered && balanced, style]}
    >
      {drawWords(children)}
    </Element>
  )
}
