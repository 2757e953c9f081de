import { memo } from 'react'
import { Pressable } from 'react-native'
import { Path, Svg } from 'react-native-svg'

import { baseColors, type BaseColorName } from '@/orlim/foundations/baseTheme'

import { drawings, fallbackDrawing, large, medium, small, tiny } from './generated/drawings'
import { iconLabel } from './iconLabel'

const sets = { tiny, small, medium, large }
const pointSizes = { tiny: 12, small: 16, medium: 24, large: 32 } as const

/** All sets share one line on the screen, so a smaller drawing has the thicker line on its grid of 24. */
const GRID = 24
const LINE_WIDTH = 1.6

type DrawingName = keyof typeof drawings
export type VectorIconSize = keyof typeof sets
export type VectorIconName = keyof typeof tiny | keyof typeof small | keyof typeof medium | keyof typeof large

export interface VectorIconProps {
  icon: VectorIconName | (string & {})
  size?: VectorIconSize
  /** A name of `baseColors`, or any colour. */
  color?: BaseColorName | (string & {})
  onPress?: () => void
  accessibilityLabel?: string
}

const isBaseColor = (color: string): color is BaseColorName => Object.hasOwn(baseColors, color)

function findDrawing(icon: string, size: VectorIconSize): DrawingName {
  const set: Record<string, DrawingName> = sets[size]
  return (Object.hasOwn(set, icon) && set[icon]) || fallbackDrawing
}

/** A drawing from the set of its size. Screens draw with it where the icon font's glyphs are too coarse. */
export const VectorIcon = memo(function VectorIcon({
  icon,
  size = 'medium',
  color = 'grey600',
  onPress,
  accessibilityLabel,
}: VectorIconProps) {
  const drawing = findDrawing(icon, size)
  const paint = isBaseColor(color) ? baseColors[color] : color
  const lineOrFill = drawing.endsWith('-filled')
    ? { fill: paint }
    : { fill: 'none', stroke: paint, strokeWidth: (LINE_WIDTH * GRID) / pointSizes[size] }
  const picture = (
    <Svg width={pointSizes[size]} height={pointSizes[size]} viewBox={`0 0 ${GRID} ${GRID}`} aria-hidden>
      <Path d={drawings[drawing]} strokeLinecap="round" strokeLinejoin="round" {...lineOrFill} />
    </Svg>
  )
  if (!onPress) return picture
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? iconLabel(icon)}
      hitSlop={pointSizes[size] / 2}
      onPress={onPress}
    >
      {picture}
    </Pressable>
  )
})
