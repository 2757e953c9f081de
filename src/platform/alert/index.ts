import { Alert } from 'react-native'

import type { AlertQueue, Alerts } from './types'

export type { AlertButton, AlertQueue, PendingAlert } from './types'

// The system draws them. A new one closes the last, which then has no answer.
const noAlerts: AlertQueue = { getCurrent: () => undefined, subscribe: () => () => {}, answer: () => {} }

let held: Parameters<Alerts['showAlert']>[] | undefined

const draw: Alerts['showAlert'] = (title, message, buttons) => Alert.alert(title, message, buttons)

const alerts: Alerts = {
  showAlert: (...alert) => (held ? void held.push(alert) : draw(...alert)),
  showAlertAtOnce: draw,
  holdAlerts() {
    held ??= []
    return () => {
      const waiting = held
      held = undefined
      waiting?.forEach(alert => draw(...alert))
    }
  },
  pendingAlerts: noAlerts,
  pendingAlertsAtOnce: noAlerts,
}

export const { showAlert, showAlertAtOnce, holdAlerts, pendingAlerts, pendingAlertsAtOnce } = alerts
