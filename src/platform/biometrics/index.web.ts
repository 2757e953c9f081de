/*
 * Answers biometric questions from the browser device's settings, with the same foreground rule as
 * on the phone.
 */
import { appState } from '../appState'
import { getDevice } from '../device/browserDevice'
import type { Biometrics } from './types'

export type { BiometricResult, BiometryKind } from './types'

export const biometrics: Biometrics = {
  hasHardware: async () => getDevice().biometrics.kinds.length > 0,
  isEnrolled: async () => getDevice().biometrics.isEnrolled,
  getKinds: async () => getDevice().biometrics.kinds,
  async authenticate() {
    if (appState.getCurrent() !== 'active') return { success: false, error: 'app_cancel' }
    const { isEnrolled, result } = getDevice().biometrics
    // Enrolment comes before the configured result, so a set 'success' can't pass with nothing
    // enrolled.
    if (!isEnrolled) return { success: false, error: 'not_enrolled' }
    // Any result but 'success' is itself the error code.
    return result === 'success' ? { success: true } : { success: false, error: result }
  },
}
