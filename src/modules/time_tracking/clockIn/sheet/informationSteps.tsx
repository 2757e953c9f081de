/*
 * Turns three things that keep the position away into pages: no permission, location services
 * switched off, and a made-up position. Each page picks its texts and what its button does, and
 * leaves the layout to `BasePermissionScreen`. The way on lies outside them: in the caller's
 * `request`, in the store's `locationEnabled`, or in coming back from the system settings.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import type { LocationPermissionResponse } from '@/core/permissions'
import { linking } from '@/platform/linking'
import { location } from '@/platform/location'

import { geolocatedClockInStore } from '../actions/geolocatedClockInStore'
import { BasePermissionScreen } from './BasePermissionScreen'

interface PermissionScreenProps {
  permission: LocationPermissionResponse
  request: () => Promise<LocationPermissionResponse>
}

/**
 * Asks for the position. A question that was swiped away reads as a refusal for good: only when the system won't ask once
 * more does this lead to its settings.
 */
export function PermissionScreen({ permission: { canAskAgain }, request }: PermissionScreenProps) {
  const { t } = useTranslation()
  const step = canAskAgain ? 'request' : 'denied'
  const ask = async () => {
    const answer = await request()
    // `canAskAgain` is still the value from before the question. On a first refusal it is true, so
    // the person gets to see the `denied` texts; the next press, if refused for good again, opens
    // the settings.
    if (!canAskAgain && !answer.granted && !answer.canAskAgain) await linking.openSettings()
  }
  return (
    <BasePermissionScreen
      disabled={!canAskAgain}
      title={t(`screens.home.clock_in.geolocation.permission.${step}.title`)}
      description={t(`screens.home.clock_in.geolocation.permission.${step}.description`)}
      cta={t('screens.home.clock_in.geolocation.permission.cta')}
      action={() => void ask()}
    />
  )
}

export const LocationDisabled = observer(function LocationDisabled() {
  const { t } = useTranslation()
  const { setLocationEnabled } = geolocatedClockInStore()
  // Both outcomes land in the store: true lets the sheet go on to its next step, and a failure
  // leaves this page where it is.
  const switchOn = () =>
    void location.enableServices().then(
      () => setLocationEnabled(true),
      () => setLocationEnabled(false),
    )
  return (
    <BasePermissionScreen
      disabled
      title={t('screens.home.clock_in.geolocation.disabled_services.title')}
      description={t('screens.home.clock_in.geolocation.disabled_services.description')}
      cta={t('screens.home.clock_in.geolocation.disabled_services.cta')}
      action={switchOn}
    />
  )
})

export function MockLocationDetected() {
  const { t } = useTranslation()
  // The empty dependency list has this logged when the page appears and not again on each render.
  useEffect(() => void log(logEvents.dashboard.clockInMockLocationDetected), [])
  return (
    <BasePermissionScreen
      disabled
      title={t('screens.home.clock_in.geolocation.mock_location_detected.title')}
      description={t('screens.home.clock_in.geolocation.mock_location_detected.description')}
      cta={t('screens.home.clock_in.geolocation.mock_location_detected.cta')}
      action={() => void linking.openSettings()}
    />
  )
}
