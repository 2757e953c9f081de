/*
 * Runs the search for a position and passes its outcome to the action waiting in the store. The
 * watch writes positions to the store, `useFinding` gives the pages what they show, and the end of
 * loading stops the watch. Two ways lead to `handOver`: the person confirms, or the watch fails.
 * Which page is shown depends on whether the area is checked.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { TTErrorLogger } from '@/core/logging'
import { Permissions } from '@/core/permissions'
import { useHasGeolocationBlockEnabled } from '@/data/availability'
import { hasFeature } from '@/data/rights'
import { WorkLocationTypes } from '@/data/stores/attendance'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { Accuracy, useWatchPosition } from '../position/useWatchPosition'
import type { Prerequisite } from '../actions/clockActions'
import { geolocatedClockInStore } from '../actions/geolocatedClockInStore'
import { GeofencingAlert } from './GeofencingAlert'
import { GeofencingBlock } from './GeofencingBlock'
import { useFinding } from './useFinding'

/**
 * In milliseconds, so 15 seconds from mounting; then loading is stopped, whatever has been found.
 */
const LONGEST_SEARCH = 15_000

const type = Permissions.LOCATION_FOREGROUND

/** Where the company lets people clock in at the office only when they are there. */
function useIsAreaChecked(locationType: string | null) {
  const isBlocking = useHasGeolocationBlockEnabled()
  // No location type counts as the office, so the check isn't skipped for want of one.
  const isAtOffice = !locationType || locationType === WorkLocationTypes.OFFICE
  return isBlocking && isAtOffice && hasFeature('dev_time_tracking_geofencing_block')
}

/** Waits for a good position, shows it, and hands it to the waiting action when the person confirms. */
export const GeolocationClockIn = observer(function GeolocationClockIn() {
  const store = geolocatedClockInStore()
  const isAreaChecked = useIsAreaChecked(store.locationType)

  /** The action goes on by itself: the sheet doesn't wait for what the platform says. */
  const handOver = (prerequisite: Prerequisite) => {
    store.setPerformingAction(true)
    store.action?.(prerequisite)
    store.setPerformingAction(false)
    store.close()
  }

  // A failed watch doesn't hold the action back: it goes on at once with `available: false` and no
  // coordinates. `errors` is undefined when what was thrown isn't an Error.
  const handleError = (error: unknown) => {
    const errors = error instanceof Error ? error.message : undefined
    TTErrorLogger.trackError(error, { hint: 'Error suscribing to position updates' })
    handOver({ type, available: false, errorType: 'no_location_retrieved', data: { errors } })
  }

  const { canWatchPosition, permission, watchPosition, stopWatching } = useWatchPosition({
    accuracy: Accuracy.Best,
    distanceInterval: 1,
    watcher: store.setCurrentPosition,
    onError: handleError,
  })

  // An effect event, so the effect below depends on `canWatchPosition` alone, and a new render
  // with other callbacks starts no second watch.
  const start = useEffectEvent(async () => {
    await watchPosition()
    const precisionGranted = permission?.precisionGranted
    log(logEvents.dashboard.clockInStartObtainingLocation, { type: Accuracy.Best, precisionGranted })
  })
  useEffect(() => {
    if (canWatchPosition) void start()
  }, [canWatchPosition])

  useEffect(() => {
    const timer = setTimeout(store.stopLoading, LONGEST_SEARCH)
    return () => clearTimeout(timer)
  }, [store])

  const { loading } = store
  // This also holds when loading ends before the device has begun: the stop makes the late watch
  // end itself as soon as it starts.
  useEffect(() => {
    if (!loading) stopWatching()
  }, [loading, stopWatching])

  const handlePrimaryCtaPress = () => {
    if (!store.currentPosition) return
    const { coords, precisionGranted } = store.currentPosition
    const { latitude, longitude, accuracy } = coords
    const data = { latitude, longitude, accuracy, precision_granted: precisionGranted }
    handOver({ type, available: true, data })
    log(logEvents.dashboard.clockInEndObtainingLocation, { type: Accuracy.Best, accuracy, precisionGranted })
  }

  const pageProps = { finding: useFinding(), permission, handlePrimaryCtaPress }
  return isAreaChecked ? (
    <GeofencingBlock {...pageProps} watchPosition={watchPosition} />
  ) : (
    <GeofencingAlert {...pageProps} />
  )
})
