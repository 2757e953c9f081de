/*
 * Draws a one-line coloured label of fixed height, with an optional border, and exports its height
 * and the distance beside it for layouts that must reckon with them.
 */
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

export const TAG_HEIGHT = 28
export const DISTANCES_BETWEEN_TAGS = 8

interface TagProps {
  color: ColorName
  /**
   * A border takes its width out of the side padding: s2 of border and s8 - s2 of padding still
   * add up to s8, so the text starts at the same place with or without one.
   */
  borderColor?: ColorName
}

/** What the whole day is: a holiday, a leave, a day of rest. */
export const Tag = ({ color, borderColor, children }: PropsWithChildren<TagProps>) => (
  <View
    style={{
      justifyContent: 'center',
      height: TAG_HEIGHT,
      marginRight: DISTANCES_BETWEEN_TAGS,
      paddingHorizontal: dimensions.s8 - (borderColor ? dimensions.s2 : 0),
      borderRadius: borderRadius.abs08,
      borderWidth: borderColor ? dimensions.s2 : 0,
      borderColor: borderColor && colors[borderColor],
      backgroundColor: colors[color],
    }}
  >
    <TextComponent fontWeight="medium" numberOfLines={1} maxFontSizeMultiplier={1.2}>
      {children}
    </TextComponent>
  </View>
)
