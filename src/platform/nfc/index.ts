import { hasPlatformFeatureAsync } from 'expo-device'

import type { Nfc } from './types'

export const nfc = {
  isSupported: () => hasPlatformFeatureAsync('android.hardware.nfc'),
} satisfies Nfc
