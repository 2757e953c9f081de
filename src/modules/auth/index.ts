import { lateComponent } from '@/core/hooks'

/** Everything that people see while they are not signed in: the first thing to show, so it doesn't come late. */
export { LoggedOutFlow } from './signIn/LoggedOutFlow'

export { biometricAuthStore } from './records/biometricAuthStore'
export { settleOwner } from './records/credentials'
export { getBiometricIconV2 } from './records/biometry'

export const BiometricAuth = lateComponent(() => import('./biometrics/BiometricAuth'))
export const BiometricAnnouncement = lateComponent(() => import('./biometrics/BiometricAnnouncement'))
export const BiometricSheets = lateComponent(() => import('./biometrics/BiometricSheets'))
