import { lateComponent } from '@/core/hooks'

/** Everything that people see while they are not signed in: the first thing to show, so it doesn't come late. */
export { LoggedOutFlow } from './screens/LoggedOutFlow'

export { biometricAuthStore } from './biometrics/biometricAuthStore'

export const BiometricAuth = lateComponent(() => import('./biometrics/settings/BiometricAuth'))
export const BiometricSheets = lateComponent(() => import('./biometrics/settings/BiometricSheets'))
