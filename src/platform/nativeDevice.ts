import { requireOptionalNativeModule } from 'expo'

import type { NfcTag } from './nfc/types'

/** Our own native module, in `modules/quorvelle-device`. Absent where no phone is: in tests. */
interface NativeDevice {
  readLaunchArguments(): Record<string, string>
  readCookies(address: string): string
  clearCookies(): Promise<void>
  readNfcTag(): Promise<NfcTag>
  stopReadingNfc(): Promise<void>
}

export const nativeDevice = requireOptionalNativeModule<NativeDevice>('QuorvelleDevice')
