import { ErrorLogger } from '@/core/logging'
import { devicePermissions, type LocationAnswer, type PermissionResponse } from '@/platform/permissions'

interface LocationPermission extends PermissionResponse {
  precisionGranted: boolean
}

const unknownNotifications: PermissionResponse = {
  canAskAgain: true,
  granted: false,
  expires: 'never',
  status: 'undetermined',
}

const unknownLocation: LocationPermission = {
  canAskAgain: false,
  granted: false,
  expires: 'never',
  status: 'undetermined',
  precisionGranted: false,
}

/** Nobody has to handle a device that can't be asked: it answers the fallback. */
async function getPermissionSafely<Answer>(ask: () => Promise<Answer>, fallback: Answer): Promise<Answer> {
  try {
    return await ask()
  } catch (error) {
    ErrorLogger.trackError(error, { hint: 'Failed to read a permission' })
    return fallback
  }
}

export const getNotificationsPermission = () =>
  getPermissionSafely(devicePermissions.getNotifications, unknownNotifications)

/** Of the precise position while the app is open. */
export const getForegroundPermission = () =>
  getPermissionSafely(
    async () => toLocationPermission(await devicePermissions.getPreciseLocation()),
    unknownLocation,
  )

const toLocationPermission = (answer: LocationAnswer): LocationPermission => ({
  granted: answer === 'granted',
  precisionGranted: answer === 'granted',
  status: answer === 'granted' ? 'granted' : 'denied',
  canAskAgain: answer === 'denied',
  expires: 'never',
})
