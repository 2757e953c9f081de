import { AppState as System, type AppStateStatus } from 'react-native'

import type { AppState, AppStateName } from './types'

export type { AppStateName } from './types'

/** Right after the start the system may not know yet; then the app is on its way to the front. */
const toName = (status: AppStateStatus | null): AppStateName =>
  status === 'background' || status === 'inactive' ? status : 'active'

export const appState: AppState = {
  getCurrent: () => toName(System.currentState),
  onChange(listener) {
    const subscription = System.addEventListener('change', status => listener(toName(status)))
    return () => subscription.remove()
  },
}
