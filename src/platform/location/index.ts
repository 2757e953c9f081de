/*
 * Wraps `expo-location`, which loads with the first call that needs it. Permission answers are
 * reduced to whether the precise position may be read, and the other calls pass through to the
 * library.
 */
import type { LocationPermissionResponse } from 'expo-location'

import type { Location, LocationPermission } from './types'

export type { LocationPermission, Position } from './types'

const load = () => import('expo-location')

/** An approximate position is not enough, and the precise one may still be asked for. */
function toPermission({ granted, canAskAgain, android }: LocationPermissionResponse): LocationPermission {
  // Only "coarse" counts as approximate: a grant without Android's details is taken as precise.
  if (granted && android?.accuracy !== 'coarse') return 'granted'
  return granted || canAskAgain ? 'denied' : 'blocked'
}

export const location: Location = {
  getPermission: async () => toPermission(await (await load()).getForegroundPermissionsAsync()),
  async requestPermission() {
    const { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } = await load()
    // Has to be read before the request, which may change it. Approximate before and after gives
    // "blocked", while nothing before and approximate after gives "denied", as one more request
    // can still help.
    const before = await getForegroundPermissionsAsync()
    const answer = await requestForegroundPermissionsAsync()
    // Who keeps the approximate position is not asked for the precise one again, which the library doesn't tell.
    const isApproximate = before.granted && toPermission(answer) === 'denied'
    return isApproximate ? 'blocked' : toPermission(answer)
  },
  async watch(options, onPosition) {
    const { watchPositionAsync } = await load()
    // Keeps the watch from asking for the location services by itself; `enableServices` does that.
    const subscription = await watchPositionAsync(
      { ...options, mayShowUserSettingsDialog: false },
      onPosition,
    )
    return () => subscription.remove()
  },
  getLastKnown: async () => (await load()).getLastKnownPositionAsync(),
  areServicesEnabled: async () => (await load()).hasServicesEnabledAsync(),
  enableServices: async () => (await load()).enableNetworkProviderAsync(),
  async isSimulated() {
    const { getCurrentPositionAsync, Accuracy } = await load()
    const position = await getCurrentPositionAsync({
      accuracy: Accuracy.Balanced,
      mayShowUserSettingsDialog: false,
    })
    return position.mocked ?? false
  },
}
