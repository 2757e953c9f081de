/** Everything that people see while they are not signed in: the first thing to show, so it doesn't come late. */
export { LoggedOutFlow } from './screens/LoggedOutFlow'

export { biometricAuthStore } from './biometrics/biometricAuthStore'
