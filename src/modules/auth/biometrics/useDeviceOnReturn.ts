import { useEffect } from 'react'

import { appState } from '@/platform/appState'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { biometricAuthStore } from '../records/biometricAuthStore'

/**
 * Back from the device's settings, there may be a finger where there was none. The device's own check puts the app aside
 * as well, and what is stored then is about to change.
 */
export function useDeviceOnReturn({ isPaused }: { isPaused: boolean }) {
  const readDeviceAnew = useEffectEvent(() => {
    if (!isPaused) void biometricAuthStore().init()
  })
  useEffect(() => {
    let last = appState.getCurrent()
    return appState.onChange(state => {
      if (last !== 'active' && state === 'active') readDeviceAnew()
      last = state
    })
  }, [])
}
