import { Alert } from 'react-native'

import { nativeDevice } from '../nativeDevice'
import type { AlertQueue, Alerts } from './types'
import { endUnanswered, isQuestion } from './wayOut'

export type { AlertButton, AlertQueue, PendingAlert } from './types'

// The system draws them, one at a time: a new one closes the last, which then has no answer.
const noAlerts: AlertQueue = { getCurrent: () => undefined, subscribe: () => () => {}, answer: () => {} }

let held: Parameters<Alerts['showAlert']>[] | undefined
let isLastQuestion = false

const draw: Alerts['showAlert'] = (title, message, buttons) => {
  isLastQuestion = isQuestion(buttons)
  Alert.alert(title, message, buttons, { onDismiss: () => endUnanswered(buttons) })
}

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
  cancelQuestions() {
    const questions = held?.filter(([, , buttons]) => isQuestion(buttons)) ?? []
    held = held?.filter(alert => !questions.includes(alert))
    questions.forEach(([, , buttons]) => endUnanswered(buttons))
    if (isLastQuestion) void nativeDevice?.closeAlert()
  },
  pendingAlerts: noAlerts,
  pendingAlertsAtOnce: noAlerts,
}

export const { showAlert, showAlertAtOnce, holdAlerts, cancelQuestions, pendingAlerts, pendingAlertsAtOnce } =
  alerts
