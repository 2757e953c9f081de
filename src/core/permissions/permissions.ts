import { ErrorLogger } from '@/core/logging'
import { type LocationPermission as SystemAnswer, location } from '@/platform/location'
import { notifications, type NotificationPermission } from '@/platform/notifications'

export const PermissionStatus = {
  GRANTED: 'granted',
  UNDETERMINED: 'undetermined',
  DENIED: 'denied',
} as const
export type PermissionStatus = (typeof PermissionStatus)[keyof typeof PermissionStatus]

/** What clock actions may need the device for. */
export const Permissions = { CAMERA: 'camera', LOCATION_FOREGROUND: 'locationForeground' } as const

export type PermissionResponse = NotificationPermission

export interface LocationPermissionResponse extends PermissionResponse {
  precisionGranted: boolean
}

const unknownNotifications: PermissionResponse = {
  canAskAgain: true,
  granted: false,
  expires: 'never',
  status: PermissionStatus.UNDETERMINED,
}

const unknownLocation: LocationPermissionResponse = {
  canAskAgain: false,
  granted: false,
  expires: 'never',
  status: PermissionStatus.UNDETERMINED,
  precisionGranted: false,
}

/** Nobody has to handle a device that can't be asked: it answers the fallback. */
async function askSafely<Answer>(ask: () => Promise<Answer>, fallback: Answer): Promise<Answer> {
  try {
    return await ask()
  } catch (error) {
    ErrorLogger.trackError(error, { hint: 'The device could not be asked for a permission' })
    return fallback
  }
}

export const getNotificationsPermission = () => askSafely(notifications.getPermission, unknownNotifications)

export const requestNotificationsPermission = () =>
  askSafely(notifications.requestPermission, unknownNotifications)

/** Android can't tell a position that was never asked for from one that was refused once. */
const toLocationPermission = (answer: SystemAnswer): LocationPermissionResponse => ({
  granted: answer === 'granted',
  precisionGranted: answer === 'granted',
  status: answer === 'granted' ? PermissionStatus.GRANTED : PermissionStatus.DENIED,
  canAskAgain: answer === 'denied',
  expires: 'never',
})

/** Of the precise position while the app is open. */
export const getForegroundPermission = () =>
  askSafely(async () => toLocationPermission(await location.getPermission()), unknownLocation)

export const requestForegroundPermission = () =>
  askSafely(async () => toLocationPermission(await location.requestPermission()), unknownLocation)
