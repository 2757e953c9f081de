import type { BiometryKind } from '../biometrics/types'
import type { NfcTag } from '../nfc/types'
import type { DeliveredNotification } from '../notifications/types'

export type DevicePermission = 'camera' | 'location' | 'notifications'

/** "blocked" is a refusal for good: the app can't ask again, and only the system settings undo it. */
export type PermissionState = 'undetermined' | 'granted' | 'denied' | 'blocked'

export interface DevicePosition {
  latitude: number
  longitude: number
  /** In metres. */
  accuracy: number
}

export interface PendingNotification extends DeliveredNotification {
  /** When it shows, in milliseconds since the epoch; what lies in the past lies in the tray. */
  date: number
}

/** The phone that a browser pretends to be. It survives a reload, as a phone survives the app's restart. */
export interface DeviceState {
  permissions: Record<DevicePermission, PermissionState>
  /** What the person answers when the app asks for a permission. */
  answers: Record<DevicePermission, PermissionState>
  /** No kinds: the device has no reader. `result` is "success" or the code of the failure. */
  biometrics: { kinds: BiometryKind[]; isEnrolled: boolean; result: string }
  /** Null while no satellite is in sight. */
  position: DevicePosition | null
  isPositionSimulated: boolean
  areLocationServicesOn: boolean
  /** The tag is what somebody holds to the phone. */
  nfc: { isSupported: boolean; tag: NfcTag | null }
  orientation: 'portrait' | 'landscape'
  isForeground: boolean
  /** A newer version of the scripts can be had over the air. */
  hasUpdate: boolean
  /** The version that the store offers; null where it has none. */
  storeVersion: string | null
  canReviewInStore: boolean
  canSendMail: boolean
  /**
   * The cards in the wallet, by their last digits, with the state of each. `result` is "success" or the code with which the
   * next attempt to add one ends, "Canceled" for one that is given up.
   */
  wallet: { isSupported: boolean; cards: Partial<Record<string, string>>; result: string }
  notifications: PendingNotification[]
  /** The notification that was tapped last, the one that started the app included. */
  lastTap: DeliveredNotification | null
}

/** What the app had the device do for the person, in order. */
export type DeviceAction =
  | { did: 'open'; address: string }
  | { did: 'openSettings' }
  | { did: 'signIn'; address: string; isEphemeral: boolean }
  | { did: 'share'; uri: string }
  | { did: 'mail'; recipients: string[]; subject: string }
  | { did: 'review' }

/** `window.__device`: in development and test builds, whoever drives the page decides what the device does. */
export interface DeviceControl {
  /** The state as it is now; change it with `set`. */
  readonly state: DeviceState
  readonly actions: readonly DeviceAction[]
  set(change: Partial<DeviceState>): void
  /** A notification arrives while the app is in front; answers whether the app let it show. */
  receiveNotification(notification: DeliveredNotification): boolean
  tapNotification(notification: DeliveredNotification): void
  /** A link into the app is opened somewhere else on the device. */
  openLink(address: string): void
}

declare global {
  interface Window {
    __device?: DeviceControl
  }
}
