/*
 * Reads or asks for the camera permission on the browser device, and translates both answers into
 * library statuses.
 */
import { askForPermission, getDevice, toLibraryStatus } from '../device/browserDevice'
import type { CameraAccess } from './types'

export type { CameraPermission } from './types'

export const cameraAccess: CameraAccess = {
  getPermission: async () => toLibraryStatus(getDevice().permissions.camera),
  requestPermission: async () => toLibraryStatus(askForPermission('camera')),
}
