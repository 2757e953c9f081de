import { useEffect, useState } from 'react'
import { View } from 'react-native'

import { Accuracy, AnimatedPositionMap, useWatchPosition } from '@/modules/time_tracking'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { showAlert } from '@/platform/alert'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { ToolButton } from './ToolButton'

type WatchedPosition = Parameters<Parameters<typeof useWatchPosition>[0]['watcher']>[0]

/** Where the phone thinks that it is, as clocking in would hear it. */
export function LocationTest() {
  const [position, setPosition] = useState<WatchedPosition>()
  const { canWatchPosition, permission, requestPermission, watchPosition, stopWatching, watching } =
    useWatchPosition({
      accuracy: Accuracy.Best,
      distanceInterval: 1,
      watcher: setPosition,
      onError: error => {
        setPosition(undefined)
        showAlert('error', error instanceof Error ? error.message : String(error))
      },
    })

  const isPermissionKnown = permission !== null
  const startWhereAllowed = useEffectEvent(() => {
    if (canWatchPosition) void watchPosition()
  })
  useEffect(() => {
    if (isPermissionKnown) startWhereAllowed()
  }, [isPermissionKnown])

  if (!canWatchPosition) {
    return (
      <>
        {permission && (
          <TextComponent>{`Location not watchable, permission ${permission.status}`}</TextComponent>
        )}
        <ToolButton title="Grant permission" onPress={() => void requestPermission()} />
      </>
    )
  }
  if (!watching || !position) return <ToolButton title="Start" onPress={() => void watchPosition()} />

  const { latitude, longitude, accuracy } = position.coords
  return (
    <>
      <View style={{ minHeight: 250, alignItems: 'center' }}>
        <AnimatedPositionMap
          lockLocation
          latitude={latitude}
          longitude={longitude}
          accuracy={accuracy ?? 0}
        />
      </View>
      <TextComponent fontSize="12" color="grey800">
        {JSON.stringify(position, null, 2)}
      </TextComponent>
      <ToolButton title="Stop" onPress={stopWatching} />
    </>
  )
}
