/*
 * Wraps Expo's biometric library, which is loaded on first use, and puts its answers into the
 * app's own terms. Asking is tied to the app being in front.
 */
import type { AuthenticationType } from 'expo-local-authentication'

import { appState } from '../appState'
import type { Biometrics, BiometryKind } from './types'

export type { BiometryKind } from './types'

const load = () => import('expo-local-authentication')

const kinds: Record<AuthenticationType, BiometryKind> = { 1: 'fingerprint', 2: 'face', 3: 'iris' }

export const biometrics: Biometrics = {
  hasHardware: async () => (await load()).hasHardwareAsync(),
  async isEnrolled() {
    const { getEnrolledLevelAsync, SecurityLevel } = await load()
    // Levels are ordered numbers, and a PIN alone ranks below BIOMETRIC_WEAK.
    return (await getEnrolledLevelAsync()) >= SecurityLevel.BIOMETRIC_WEAK
  },
  getKinds: async () => (await (await load()).supportedAuthenticationTypesAsync()).map(kind => kinds[kind]),
  async authenticate({ cancelLabel }) {
    // Loaded before the state is read: the app may leave the front during this wait.
    const { authenticateAsync } = await load()
    // Behind another app, Android would drop the question unanswered, and the library refuse each later one.
    if (appState.getCurrent() !== 'active') return { success: false, error: 'app_cancel' }
    return authenticateAsync({ cancelLabel, disableDeviceFallback: true })
  },
}
