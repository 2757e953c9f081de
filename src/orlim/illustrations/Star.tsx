/*
 * Draws a star in a square of 28, with its outline in the named theme colour whether or not it is
 * filled; `filled` puts the same colour inside, and without it the inside stays see-through.
 */
import { Path, Svg } from 'react-native-svg'

import { type ColorName, colors } from '@/orlim/foundations/classicTheme'

const STAR =
  'M14 3.4a1.3 1.3 0 0 1 1.17.73l2.72 5.51 6.08.89a1.3 1.3 0 0 1 .72 2.22l-4.4 4.29 1.04 6.05a1.3 1.3 0 0 1-1.89 1.37L14 21.6l-5.44 2.86a1.3 1.3 0 0 1-1.89-1.37l1.04-6.05-4.4-4.29a1.3 1.3 0 0 1 .72-2.22l6.08-.89 2.72-5.51A1.3 1.3 0 0 1 14 3.4z'

interface StarProps {
  filled?: boolean
  color: ColorName
}

export const Star = ({ filled = false, color }: StarProps) => (
  <Svg aria-hidden width={28} height={28} viewBox="0 0 28 28">
    <Path
      fill={filled ? colors[color] : 'none'}
      stroke={colors[color]}
      strokeWidth={1.8}
      strokeLinejoin="round"
      d={STAR}
    />
  </Svg>
)
