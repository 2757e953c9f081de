import { requireOptionalNativeModule } from 'expo'

import type { NfcTag } from './nfc/types'

/** Our own native module, in `modules/quorvelle-device`. Absent where no phone is: in tests. */
interface NativeDevice {
  readLaunchArguments(): Record<string, string>
  /** The link that the app was opened with, until it is forgotten. */
  readLink(): string | null
  forgetLink(): void
  readCookies(address: string): string
  writeCookies(address: string, cookies: string[]): Promise<void>
  clearCookies(): Promise<void>
  /** Shows a page of the web over the app, in a tab that forgets everything when it is closed. */
  openPrivateTab(address: string): Promise<void>
  /** Closes the system's alert, if one is open: React Native does that only for the next one. */
  closeAlert(): Promise<void>
  readNfcTag(): Promise<NfcTag>
  stopReadingNfc(): Promise<void>
  /** Addresses of the pages as pictures, none when it was closed; null where this phone can't scan. */
  scanPages(isOnePage: boolean): Promise<string[] | null>
  /** Whether somebody was asked for notifications and said no, but may be asked once more. */
  hasRefusedNotifications(): boolean
  canScheduleExactAlarms(): boolean
  /** Android's own page, where people allow it. */
  openExactAlarmSettings(): Promise<void>
}

export const nativeDevice = requireOptionalNativeModule<NativeDevice>('QuorvelleDevice')
