import { memo } from 'react'
import { type AccessibilityProps, type StyleProp, Text, type TextStyle } from 'react-native'

import { fallbackCode, glyphs } from './generated/glyphs'
import { iconLabel } from './iconLabel'

export type GlyphName = keyof typeof glyphs

export interface IconFontProps extends Pick<AccessibilityProps, 'accessibilityLabel'> {
  /** Names from the server may be unknown here: those show the fallback drawing. */
  name: GlyphName | (string & {})
  size: number
  color?: string
  onPress?: () => void
  style?: StyleProp<TextStyle>
}

const isGlyphName = (name: string): name is GlyphName => Object.hasOwn(glyphs, name)

/** One glyph of the icon font, at any size. A pressable glyph is a button, any other one is decoration. */
export const IconFont = memo(function IconFont({
  name,
  size,
  color,
  onPress,
  accessibilityLabel,
  style,
}: IconFontProps) {
  const code = isGlyphName(name) ? glyphs[name] : fallbackCode
  const role = onPress
    ? ({ accessibilityRole: 'button', accessibilityLabel: accessibilityLabel ?? iconLabel(name) } as const)
    : ({ 'aria-hidden': true, importantForAccessibility: 'no' } as const)
  return (
    <Text
      {...role}
      allowFontScaling={false}
      selectable={false}
      onPress={onPress}
      style={[
        { fontFamily: 'quorvelle', fontSize: size, lineHeight: size, width: size, height: size, color },
        style,
      ]}
    >
      {String.fromCodePoint(code)}
    </Text>
  )
})
