import { lazy } from 'react'

/** Everything that people see while they are not signed in. It needs a navigation container around it. */
export const LoggedOutFlow = lazy(() => import('./screens/LoggedOutFlow'))

export { biometricAuthStore } from './biometrics/biometricAuthStore'
