import type { MapPoint } from '@/platform/map'

import { toRadians } from './mapScale'

const EARTH_RADIUS = 6_371_000

/** The way between two places over the ground, in metres. */
export function calculateDistance(from: MapPoint, to: MapPoint): number {
  const halfChord = (one: number, other: number) => Math.sin(toRadians(other - one) / 2) ** 2
  const shrink = Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude))
  const chord = halfChord(from.latitude, to.latitude) + shrink * halfChord(from.longitude, to.longitude)
  return 2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(chord)))
}

interface Area {
  latitude?: number
  longitude?: number
  /** In metres. */
  radius?: number
}

/** Whether the company has said where a workplace lies. */
export const hasCoordinates = <Place extends Area>(
  place: Place | null | undefined,
): place is Place & MapPoint => place?.latitude !== undefined && place.longitude !== undefined

/**
 * Whether somebody is surely not at the workplace. The less exactly their position is known, the further away it
 * may lie: nobody is kept out because of a weak signal. Nobody is at a workplace of which the
 * place isn't known.
 */
export function isOutside(position: MapPoint & { accuracy: number | null }, workplace: Area | null): boolean {
  if (!hasCoordinates(workplace)) return true
  const distance = calculateDistance(position, workplace)
  return distance !== 0 && distance > (workplace.radius ?? 0) + (position.accuracy ?? 0)
}
