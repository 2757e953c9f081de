import { StyleSheet, View } from 'react-native'

import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { TextComponent } from './TextComponent'

interface DotTagProps {
  content: string
  /** A name of the theme, or any colour, as records have their own. */
  color: ColorName | `#${string}`
}

const TINT = '40' // an alpha of a quarter
const isThemeColor = (color: string): color is ColorName => Object.hasOwn(colors, color)

/**
 * A status as a pill with a dot in its colour: how far a document or an expense has come, what kind of leave it is. One
 * without a name isn't shown.
 */
export function DotTag({ content, color }: DotTagProps) {
  if (!content) return null
  const [dot, pill] = isThemeColor(color) ? [colors[color], colors[color]] : [color, color + TINT]
  return (
    <View style={[styles.pill, { backgroundColor: pill }]}>
      <View style={[styles.dot, { backgroundColor: dot }]} />
      <TextComponent fontWeight="medium" numberOfLines={1} style={styles.text}>
        {content}
      </TextComponent>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s6,
    minHeight: dimensions.s24,
    paddingHorizontal: dimensions.s8,
    borderRadius: dimensions.s8,
  },
  dot: {
    width: dimensions.s12,
    height: dimensions.s12,
    borderWidth: dimensions.s2,
    borderColor: colors.white,
    borderRadius: dimensions.s6,
  },
  text: { flexShrink: 1 },
})
