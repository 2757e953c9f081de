import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'

import { useReturnToApp } from '@/core/hooks'
import { Loader } from '@/orlim/atoms/Loader'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { location } from '@/platform/location'

import { useForegroundPermissions } from '../position/useForegroundPermissions'
import { geolocatedClockInStore } from '../actions/geolocatedClockInStore'
import { GeolocationClockIn } from './GeolocationClockIn'
import { LocationDisabled, MockLocationDetected, PermissionScreen } from './informationSteps'
import { useIsMockingLocation } from './useIsMockingLocation'

function useLocationServices() {
  const { locationEnabled, setLocationEnabled } = geolocatedClockInStore()
  const [isKnown, setIsKnown] = useState(false)
  useEffect(() => {
    const take = (isEnabled: boolean) => {
      setLocationEnabled(isEnabled)
      setIsKnown(true)
    }
    location.areServicesEnabled().then(take, () => take(false))
  }, [setLocationEnabled])
  return { isKnown, locationEnabled }
}

/** What has to be cleared up first, one thing after the other, and then the position itself. */
const Steps = observer(function Steps({ startAnew }: { startAnew: () => void }) {
  const { permission, requestPermission } = useForegroundPermissions()
  const services = useLocationServices()
  const { isMocking, isLoading } = useIsMockingLocation()
  const isFindingOut = !permission || !services.isKnown || isLoading
  const isClear = !isFindingOut && permission.granted && services.locationEnabled && !isMocking

  // Whoever comes back from the system settings has probably changed there what was in the way.
  useReturnToApp(startAnew, !isFindingOut && !isClear)

  if (isFindingOut) return <Loader />
  if (!permission.granted) {
    return <PermissionScreen permission={permission} request={requestPermission} />
  }
  if (!services.locationEnabled) return <LocationDisabled />
  if (isMocking) return <MockLocationDetected />
  return <GeolocationClockIn />
})

function FreshSteps() {
  const [round, setRound] = useState(0)
  const [startAnew] = useState(() => () => setRound(last => last + 1))
  return <Steps key={round} startAnew={startAnew} />
}

interface GeolocatedClockInSheetProps {
  /** The widget is still preparing the action. */
  isHeldBack: boolean
}

/** Finds out where somebody is who clocks in, and sends the waiting action once they have confirmed it. */
export const GeolocatedClockInSheet = observer(function GeolocatedClockInSheet({
  isHeldBack,
}: GeolocatedClockInSheetProps) {
  const sheet = useRef<BottomSheetHandle>(null)
  const { shouldShow, close } = geolocatedClockInStore()
  const isDue = shouldShow && !isHeldBack
  useEffect(() => {
    if (isDue) sheet.current?.open()
  }, [isDue])
  useEffect(() => {
    if (!shouldShow) sheet.current?.close()
  }, [shouldShow])
  // An action that still waits when the session ends must not greet the next person.
  useEffect(() => close, [close])

  return (
    <BottomSheetComponent ref={sheet} high scrollable closeCallback={close}>
      <FreshSteps />
    </BottomSheetComponent>
  )
})
