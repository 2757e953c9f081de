import { createEmitter } from '../emitter'
import type { AlertQueue, Alerts, PendingAlert } from './types'

export type { AlertButton, AlertQueue, PendingAlert } from './types'

function createQueue(): { show: Alerts['showAlert']; pending: AlertQueue } {
  const queue: PendingAlert[] = []
  const changes = createEmitter()
  return {
    show(title, message, buttons = [{ text: 'OK' }]) {
      queue.push({ title, message, buttons })
      changes.emit()
    },
    pending: {
      getCurrent: () => queue[0],
      subscribe: changes.addListener,
      answer(button) {
        queue.shift()
        changes.emit()
        button.onPress?.()
      },
    },
  }
}

const ofApp = createQueue()
const atOnce = createQueue()

const alerts: Alerts = {
  showAlert: ofApp.show,
  showAlertAtOnce: atOnce.show,
  holdAlerts: () => () => {}, // what draws them waits by itself
  pendingAlerts: ofApp.pending,
  pendingAlertsAtOnce: atOnce.pending,
}

export const { showAlert, showAlertAtOnce, holdAlerts, pendingAlerts, pendingAlertsAtOnce } = alerts
