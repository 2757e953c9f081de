import { lazy, Suspense } from 'react'

import { buildSettings } from '../buildSettings'
import type { MapComponent, MapProps } from './types'

export type { MapCircle, MapLabel, MapPoint, MapRegion } from './types'

/** Google's maps close an app that has no key for them. */
const PhoneMap = lazy(() =>
  buildSettings.GOOGLE_MAPS_API_KEY ? import('./GoogleMap') : import('./DrawnMap'),
)

export const Map = ((props: MapProps) => (
  <Suspense>
    <PhoneMap {...props} />
  </Suspense>
)) satisfies MapComponent
