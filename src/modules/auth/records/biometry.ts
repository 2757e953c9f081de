import type { GlyphName } from '@/orlim/icons/IconFont'
import type { VectorIconName } from '@/orlim/icons/VectorIcon'

/** What the device recognises people by. Analytics know it under these values. */
export enum BiometryTypes {
  FINGERPRINT = 'FINGERPRINT',
  FACIAL_RECOGNITION = 'FACIAL_RECOGNITION',
  IRIS = 'IRIS',
  UNKNOWN = 'UNKNOWN',
}

/** A device that offers more than a face, or doesn't say what, is drawn with a finger. */
const touchTypes = [BiometryTypes.FINGERPRINT, BiometryTypes.IRIS, BiometryTypes.UNKNOWN]
const isTouch = (type: BiometryTypes) => touchTypes.includes(type)

/** Names of their own, the same in every language. */
const names: Partial<Record<BiometryTypes, string>> = {
  [BiometryTypes.FACIAL_RECOGNITION]: 'Face ID',
  [BiometryTypes.FINGERPRINT]: 'Touch ID',
}

export const getBiometricTypeText = (type: BiometryTypes) => names[type] ?? 'Biometric Credentials'

export const getBiometricIcon = (type: BiometryTypes): GlyphName => (isTouch(type) ? 'touch' : 'faceid')

export const getBiometricIconV2 = (type: BiometryTypes): VectorIconName =>
  isTouch(type) ? 'touch-id' : 'face-id'
