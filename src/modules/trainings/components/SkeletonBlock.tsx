import type { DimensionValue } from 'react-native'

import { borderRadius, type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

interface SkeletonBlockProps {
  width?: DimensionValue
  height: number
  color?: ColorName
}

/** Stands for a line of text or, when it is higher, for a card. */
export const SkeletonBlock = ({ width = '100%', height, color = 'white' }: SkeletonBlockProps) => (
  <Pulse
    from={1}
    to={0.6}
    style={{
      width,
      height,
      borderRadius: height > dimensions.s20 ? borderRadius.abs012 : borderRadius.abs04,
      backgroundColor: colors[color],
    }}
  />
)
