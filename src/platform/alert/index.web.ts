/*
 * Keeps alerts in two separate queues, one for the app and one for those shown at once, and leaves
 * the drawing to whoever subscribes. Showing appends, answering drops the first, and listeners are
 * told after each change.
 */
import { createEmitter } from '../emitter'
import type { AlertQueue, Alerts, PendingAlert } from './types'
import { endUnanswered, isQuestion } from './wayOut'

export type { AlertButton, AlertQueue, PendingAlert } from './types'

function createQueue() {
  let queue: readonly PendingAlert[] = []
  const changes = createEmitter()
  return {
    show: ((title, message, buttons = [{ text: 'OK' }]) => {
      // A new array each time, while the alert objects stay the same, so `getCurrent` returns a
      // stable value until the first one changes.
      queue = [...queue, { title, message, buttons }]
      changes.emit()
    }) satisfies Alerts['showAlert'],
    cancelQuestions() {
      const questions = queue.filter(({ buttons }) => isQuestion(buttons))
      queue = queue.filter(alert => !questions.includes(alert))
      changes.emit()
      // Runs last, so an alert raised by a cancel action isn't swept away with the questions.
      questions.forEach(({ buttons }) => endUnanswered(buttons))
    },
    pending: {
      getCurrent: () => queue[0],
      subscribe: changes.addListener,
      answer(button) {
        queue = queue.slice(1)
        changes.emit()
        button.onPress?.()
      },
    } satisfies AlertQueue,
  }
}

const ofApp = createQueue()
const atOnce = createQueue()

const alerts: Alerts = {
  showAlert: ofApp.show,
  showAlertAtOnce: atOnce.show,
  holdAlerts: () => () => {}, // what draws them waits by itself
  cancelQuestions: ofApp.cancelQuestions,
  pendingAlerts: ofApp.pending,
  pendingAlertsAtOnce: atOnce.pending,
}

export const { showAlert, showAlertAtOnce, holdAlerts, cancelQuestions, pendingAlerts, pendingAlertsAtOnce } =
  alerts
