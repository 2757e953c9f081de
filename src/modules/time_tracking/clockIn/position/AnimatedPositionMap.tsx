import { memo } from 'react'

import { MapFrame } from './MapFrame'
import { LATITUDE_DEGREE_METERS, toRadians } from './mapScale'

interface AnimatedPositionMapProps {
  latitude: number
  longitude: number
  /** In metres. */
  accuracy: number
  /** How much of the surroundings shows. */
  adjustment?: number
  /** The map stays at the given position instead of following the person. */
  lockLocation?: boolean
}

/** Shows one position, and how exactly it is known. */
export const AnimatedPositionMap = memo(function AnimatedPositionMap({
  latitude,
  longitude,
  accuracy,
  adjustment = 10,
  lockLocation = false,
}: AnimatedPositionMapProps) {
  const center = { latitude, longitude }
  const longitudeDegreeMeters = LATITUDE_DEGREE_METERS * Math.cos(toRadians(latitude))
  const region = {
    ...center,
    latitudeDelta: accuracy / LATITUDE_DEGREE_METERS,
    longitudeDelta: (accuracy / longitudeDegreeMeters) * adjustment,
  }
  const dot = [
    { center, radius: accuracy / 1.4, fillColor: 'white', strokeColor: '#CCE6FF', strokeWidth: 2 },
    { center, radius: accuracy / 1.8, fillColor: '#47A7FF', strokeColor: 'transparent', strokeWidth: 0.1 },
  ]
  return (
    <MapFrame content={{ region }} showsPerson={!lockLocation} circles={lockLocation ? dot : undefined} />
  )
})
