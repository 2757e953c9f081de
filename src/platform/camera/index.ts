import type { PermissionResponse } from 'expo-camera'

import type { CameraAccess } from './types'

const load = async () => (await import('expo-camera')).Camera

/** Who has allowed it "only this time", or refused it once, is asked anew; the system settings are for the others. */
const toPermission = ({ status, canAskAgain }: PermissionResponse) =>
  status === 'denied' && canAskAgain ? 'undetermined' : status

export const cameraAccess: CameraAccess = {
  getPermission: async () => toPermission(await (await load()).getCameraPermissionsAsync()),
  requestPermission: async () => toPermission(await (await load()).requestCameraPermissionsAsync()),
}
