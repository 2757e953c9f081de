/*
 * Gives browsers the drawn map directly, with no lazy loading.
 */
import DrawnMap from './DrawnMap'
import type { MapComponent } from './types'

export type { MapCircle, MapLabel, MapPoint, MapRegion } from './types'

export const Map = DrawnMap satisfies MapComponent
