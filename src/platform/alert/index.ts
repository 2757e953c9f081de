import { Alert } from 'react-native'

import type { Alerts } from './types'

export type { AlertButton, PendingAlert } from './types'

const alerts: Alerts = {
  showAlert: (title, message, buttons) => Alert.alert(title, message, buttons),
  // The system draws them. A new one closes the last, which then has no answer.
  pendingAlerts: { getCurrent: () => undefined, subscribe: () => () => {}, answer: () => {} },
}

export const { showAlert, pendingAlerts } = alerts
