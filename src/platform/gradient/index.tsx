/*
 * Draws the library's gradient vertically; `isUpward` swaps start and end, so that the first
 * colour stands at the bottom.
 */
import { LinearGradient } from 'expo-linear-gradient'

import type { GradientComponent } from './types'

export type { GradientProps } from './types'

const TOP = { x: 0, y: 0 }
const BOTTOM = { x: 0, y: 1 }

export const Gradient = (({ isUpward = false, ...gradient }) => (
  <LinearGradient
    {...gradient}
    pointerEvents="none"
    start={isUpward ? BOTTOM : TOP}
    end={isUpward ? TOP : BOTTOM}
  />
)) satisfies GradientComponent
