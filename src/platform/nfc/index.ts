/*
 * Leaves tag reading to the app's native module; without one, reading rejects, while stopping
 * quietly does nothing.
 */
import { hasPlatformFeatureAsync } from 'expo-device'

import { nativeDevice } from '../nativeDevice'
import type { Nfc } from './types'

export const nfc = {
  isSupported: () => hasPlatformFeatureAsync('android.hardware.nfc'),
  async readTag() {
    if (!nativeDevice) throw new Error('There is no phone to read with')
    return nativeDevice.readNfcTag()
  },
  stopReading: async () => nativeDevice?.stopReadingNfc(),
} satisfies Nfc
