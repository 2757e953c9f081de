import { hasPlatformFeatureAsync } from 'expo-device'

import type { Nfc } from './types'

export const nfc: Nfc = { isSupported: () => hasPlatformFeatureAsync('android.hardware.nfc') }
