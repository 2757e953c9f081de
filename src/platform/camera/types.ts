export type CameraPermission = 'undetermined' | 'granted' | 'denied'

/** The permission to use the camera; whoever needs a picture draws the camera's own view. */
export interface CameraAccess {
  getPermission(): Promise<CameraPermission>
  requestPermission(): Promise<CameraPermission>
}
