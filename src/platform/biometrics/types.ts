export type BiometryKind = 'fingerprint' | 'face' | 'iris'

export type BiometricResult = { success: true } | { success: false; error: string }

export interface Biometrics {
  hasHardware(): Promise<boolean>
  /** Whether a finger or a face is enrolled; a PIN alone is none. */
  isEnrolled(): Promise<boolean>
  getKinds(): Promise<BiometryKind[]>
  /** Asks for the finger or the face while the app is in front, and offers no PIN in its place. */
  authenticate(options: { cancelLabel: string }): Promise<BiometricResult>
}
