/*
 * Turns degrees into metres, and metres into pixels of a rectangle. The content gives a centre and
 * an extent, the rectangle's size gives the scale, and the returned functions place points around
 * the middle by both. Everything is flat, with one shrink factor for the whole picture.
 */
import type { MapPoint, MapRegion } from './types'

export interface Size {
  width: number
  height: number
}

const METERS_PER_DEGREE = 111_320
const toRadians = (degrees: number) => (degrees * Math.PI) / 180

/** As near as a phone's map goes, at zoom level 16. */
const FINEST_SCALE = 2 ** 16 / 156_543

type Content = { region: MapRegion } | { points: readonly MapPoint[]; padding: number }

/**
 * Needs at least one point, as the bounds of none are infinite. A single point gives deltas of 0.
 */
function boundsOf(points: readonly MapPoint[]): MapRegion {
  const latitudes = points.map(({ latitude }) => latitude)
  const longitudes = points.map(({ longitude }) => longitude)
  const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)]
  const [west, east] = [Math.min(...longitudes), Math.max(...longitudes)]
  return {
    latitude: (south + north) / 2,
    longitude: (west + east) / 2,
    latitudeDelta: north - south,
    longitudeDelta: east - west,
  }
}

/** Places points of the earth in a rectangle that shows a region, or takes in some points, to scale. */
export function createProjection(content: Content, { width, height }: Size) {
  const isRegion = 'region' in content
  const { latitude, longitude, latitudeDelta, longitudeDelta } = isRegion
    ? content.region
    : boundsOf(content.points)
  const shrink = Math.cos(toRadians(latitude)) // degrees of longitude get shorter towards the poles
  const room = isRegion ? 0 : 2 * content.padding
  const scaleFor = (pixels: number, meters: number) => Math.max(1, pixels - room) / Math.max(1, meters)
  // The tighter side wins, so that everything fits. A single point at latitude 40.4, in 300 × 200
  // with a padding of 20, would get 160 pixels per metre; the cap makes that 0.419 / 0.762, about
  // 0.55.
  const pixelsPerMeter = Math.min(
    scaleFor(width, longitudeDelta * METERS_PER_DEGREE * shrink),
    scaleFor(height, latitudeDelta * METERS_PER_DEGREE),
    isRegion ? Infinity : FINEST_SCALE / shrink,
  )
  const toMeters = (point: MapPoint) => ({
    east: point.longitude * METERS_PER_DEGREE * shrink,
    north: point.latitude * METERS_PER_DEGREE,
  })
  const centre = { ...toMeters({ latitude, longitude }), pixelsPerMeter }
  // Pixels count downwards while latitude grows upwards, hence the minus for y.
  const toPoint = ({ east, north }: { east: number; north: number }) => ({
    x: width / 2 + (east - centre.east) * pixelsPerMeter,
    y: height / 2 - (north - centre.north) * pixelsPerMeter,
  })
  // `toPoint` takes metres, as `centre` has them; `place` takes degrees.
  return { centre, toPoint, place: (point: MapPoint) => toPoint(toMeters(point)) }
}

export type Projection = ReturnType<typeof createProjection>
