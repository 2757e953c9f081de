import { Alert } from 'react-native'

import type { Alerts } from './types'

export type { AlertButton, PendingAlert } from './types'

const alerts: Alerts = {
  showAlert: (title, message, buttons) => Alert.alert(title, message, buttons),
  // The system draws them and keeps them in order.
  pendingAlerts: { getCurrent: () => undefined, subscribe: () => () => {}, answer: () => {} },
}

export const { showAlert, pendingAlerts } = alerts
