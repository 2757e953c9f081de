import type { CameraAccess } from './types'

const load = async () => (await import('expo-camera')).Camera

export const cameraAccess: CameraAccess = {
  getPermission: async () => (await (await load()).getCameraPermissionsAsync()).status,
  requestPermission: async () => (await (await load()).requestCameraPermissionsAsync()).status,
}
