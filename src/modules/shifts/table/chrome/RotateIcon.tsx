/*
 * Draws the upright and the sideways phone, with an arrow from one to the other, as a decoration
 * hidden from screen readers.
 */
import { Path, Rect, Svg } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

/**
 * Shared by both outlines and the arrow's curve; the arrowhead is filled instead.
 */
const line = { fill: 'none', stroke: colors.white, strokeWidth: 2 }

/** A phone that is being laid on its side. */
export const RotateIcon = () => (
  <Svg aria-hidden width={95} height={74} viewBox="0 0 95 74">
    <Rect x={1} y={1} width={40} height={72} rx={4} {...line} strokeOpacity={0.32} />
    <Rect x={22} y={33} width={72} height={40} rx={4} {...line} />
    <Path d="M50 8c12 0 19 5 19 14" {...line} strokeLinecap="round" />
    <Path d="M64 21h10l-5 7z" fill={colors.white} />
  </Svg>
)
