import type { AuthenticationType } from 'expo-local-authentication'

import type { Biometrics, BiometryKind } from './types'

export type { BiometryKind } from './types'

const load = () => import('expo-local-authentication')

const kinds: Record<AuthenticationType, BiometryKind> = { 1: 'fingerprint', 2: 'face', 3: 'iris' }

export const biometrics: Biometrics = {
  hasHardware: async () => (await load()).hasHardwareAsync(),
  async isEnrolled() {
    const { getEnrolledLevelAsync, SecurityLevel } = await load()
    return (await getEnrolledLevelAsync()) >= SecurityLevel.BIOMETRIC_WEAK
  },
  getKinds: async () => (await (await load()).supportedAuthenticationTypesAsync()).map(kind => kinds[kind]),
  authenticate: async ({ cancelLabel }) =>
    (await load()).authenticateAsync({ cancelLabel, disableDeviceFallback: true }),
}
