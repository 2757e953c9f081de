import { lazy, Suspense } from 'react'

import type { MapComponent, MapProps } from './types'

export type { MapCircle, MapLabel, MapPoint, MapRegion } from './types'

const PhoneMap = lazy(() => import('./PhoneMap'))

export const Map = ((props: MapProps) => (
  <Suspense>
    <PhoneMap {...props} />
  </Suspense>
)) satisfies MapComponent
