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
  request: () => void
}

/** Asks for the position, or leads to the system settings where a refusal was for good. */
export const PermissionScreen = ({ permission, request }: PermissionScreenProps) =>
  permission.canAskAgain ? <RequestPermission request={request} /> : <DeniedPermission />

function RequestPermission({ request }: Pick<PermissionScreenProps, 'request'>) {
  const { t } = useTranslation()
  return (
    <BasePermissionScreen
      title={t('screens.home.clock_in.geolocation.permission.request.title')}
      description={t('screens.home.clock_in.geolocation.permission.request.description')}
      cta={t('screens.home.clock_in.geolocation.permission.cta')}
      action={request}
    />
  )
}

function DeniedPermission() {
  const { t } = useTranslation()
  return (
    <BasePermissionScreen
      disabled
      title={t('screens.home.clock_in.geolocation.permission.denied.title')}
      description={t('screens.home.clock_in.geolocation.permission.denied.description')}
      cta={t('screens.home.clock_in.geolocation.permission.cta')}
      action={() => void linking.openSettings()}
    />
  )
}

export const LocationDisabled = observer(function LocationDisabled() {
  const { t } = useTranslation()
  const { setLocationEnabled } = geolocatedClockInStore()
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
