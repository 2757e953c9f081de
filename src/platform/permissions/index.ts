import { PermissionsAndroid } from 'react-native'

import type { DevicePermissions } from './types'

export type { LocationAnswer, PermissionResponse } from './types'

export const devicePermissions = {
  getNotifications: async () => {
    // Loaded here: the library starts to listen for pushes as soon as it is there.
    const { getPermissionsAsync } = await import('expo-notifications')
    const { status, granted, canAskAgain, expires } = await getPermissionsAsync()
    return { status: `${status}`, granted, canAskAgain, expires }
  },
  getPreciseLocation: async () => {
    const isGranted = await PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION)
    return isGranted ? 'granted' : 'denied'
  },
} satisfies DevicePermissions
