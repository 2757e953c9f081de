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

  // Android's own question is no return: whoever allows only an approximate position has yet to get to the settings.
  useReturnToApp(startAnew, permission !== null)

  const request = async () => {
    const answer = await requestPermission()
    if (answer.granted) startAnew()
    return answer
  }

  if (!permission || !services.isKnown || isLoading) return <Loader />
  if (!permission.granted) return <PermissionScreen permission={permission} request={request} />
  if (!services.locationEnabled) return <LocationDisabled />
  if (isMocking) return <MockLocationDetected />
  return <GeolocationClockIn />
})

/**
 * What was found out holds until people leave the app: they may come back hours later, elsewhere, or with other settings.
 * All begins anew as well once the position is allowed, since only then can the device tell whether it is made up.
 */
function FreshSteps() {
  const { searchAnew } = geolocatedClockInStore()
  const [round, setRound] = useState(0)
  useEffect(searchAnew, [searchAnew, round]) // the search of the last round may have ended since
  const startAnew = () => {
    searchAnew() // at once: what is still on the screen could be pressed
    setRound(last => last + 1)
  }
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
