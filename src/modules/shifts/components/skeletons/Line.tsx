/*
 * Draws a bar of fixed height for placeholders, which have no shift to take a colour from.
 */
import { View } from 'react-native'

import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { Stripes } from '../Stripes'

interface LineProps {
  /**
   * A name from the theme, looked up in colors when drawn, not a colour value.
   */
  color: ColorName
  dashed?: boolean
}

/** Stands for a shift's bar while the shift is loading. */
export const Line = ({ color, dashed = true }: LineProps) => (
  <View
    style={{
      overflow: 'hidden',
      width: dimensions.s6,
      height: dimensions.s40,
      borderRadius: borderRadius.abs08,
      backgroundColor: colors[color],
    }}
  >
    {dashed && <Stripes />}
  </View>
)
