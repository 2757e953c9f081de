import { View } from 'react-native'

import type { GradientComponent } from './types'

export type { GradientProps } from './types'

/** The library works out an angle from the size, and what was hidden has none: for a moment, it would run sideways. */
export const Gradient = (({ colors, locations, isUpward = false, style }) => {
  const stops = colors.map((color, index) =>
    locations ? `${color} ${(locations[index] ?? 1) * 100}%` : color,
  )
  const painted: object = {
    backgroundImage: `linear-gradient(to ${isUpward ? 'top' : 'bottom'}, ${stops.join(', ')})`,
  }
  return <View style={[style, painted, { pointerEvents: 'none' }]} />
}) satisfies GradientComponent
