import { useState } from 'react'

import { geolocatedClockInStore, type WatchedPosition } from '../actions/geolocatedClockInStore'

/** What is known of where somebody is. */
export interface Finding {
  loading: boolean
  position: WatchedPosition | null
  isAccurate: boolean
}

/** What the open sheet shows. It stays as it is while the sheet slides away, when the store is empty already. */
export function useFinding(): Finding {
  const { shouldShow, loading, currentPosition: position, isAccurate } = geolocatedClockInStore()
  const [held, setHeld] = useState<Finding>({ loading, position, isAccurate })
  const isNew = held.loading !== loading || held.position !== position || held.isAccurate !== isAccurate
  if (!shouldShow || !isNew) return held
  const finding = { loading, position, isAccurate }
  setHeld(finding)
  return finding
}
