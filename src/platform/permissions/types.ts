export interface PermissionResponse {
  status: 'granted' | 'undetermined' | 'denied'
  granted: boolean
  canAskAgain: boolean
  /** Permissions don't run out here; the text is the system's own. */
  expires: 'never' | number
}

/** How Android answers about a single permission. The last answer is one for good. */
export type LocationAnswer = 'granted' | 'denied' | 'never_ask_again'

/** What the person allows the app to do on this device. Any of it can fail. */
export interface DevicePermissions {
  getNotifications(): Promise<PermissionResponse>
  getPreciseLocation(): Promise<LocationAnswer>
}
