import type { CameraAccess } from './types'

const load = async () => (await import('expo-camera')).Camera

export const cameraAccess: CameraAccess = {
  async getPermission() {
    const { status, canAskAgain } = await (await load()).getCameraPermissionsAsync()
    // Who has allowed it "only this time", or refused it once, is asked anew; the system settings are for the others.
    return status === 'denied' && canAskAgain ? 'undetermined' : status
  },
  requestPermission: async () => (await (await load()).requestCameraPermissionsAsync()).status,
}
