import { createEmitter } from '../emitter'
import type { Alerts, PendingAlert } from './types'

export type { AlertButton, PendingAlert } from './types'

const queue: PendingAlert[] = []
const changes = createEmitter()

const alerts: Alerts = {
  showAlert(title, message, buttons = [{ text: 'OK' }]) {
    queue.push({ title, message, buttons })
    changes.emit()
  },
  pendingAlerts: {
    getCurrent: () => queue[0],
    subscribe: changes.addListener,
    answer(button) {
      queue.shift()
      changes.emit()
      button.onPress?.()
    },
  },
}

export const { showAlert, pendingAlerts } = alerts
