import { Alert } from 'react-native'

import type { Alerts } from './types'

export type { AlertButton, PendingAlert } from './types'

const alerts = {
  showAlert: (title, message?, buttons?) => Alert.alert(title, message, buttons),
  // The system draws them and keeps them in order.
  pendingAlerts: { getCurrent: () => undefined, subscribe: () => () => {}, answer: () => {} },
} satisfies Alerts

export const { showAlert, pendingAlerts } = alerts
