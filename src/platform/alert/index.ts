import { Alert } from 'react-native'

import { appState } from '../appState'
import { nativeDevice } from '../nativeDevice'
import type { AlertQueue, Alerts, PendingAlert } from './types'
import { endUnanswered, isQuestion } from './wayOut'

export type { AlertButton, AlertQueue, PendingAlert } from './types'

// The system draws the alerts. It shows only one, closes it for a new one, and loses those that come behind another app: so
// they wait here for each other.
const noAlerts: AlertQueue = { getCurrent: () => undefined, subscribe: () => () => {}, answer: () => {} }

let waiting: PendingAlert[] = []
/**
 * The alert that people see, or an object without one while the system still closes it. Each drawing has an object of its
 * own: the system may tell late that an earlier one has ended.
 */
let open: { alert?: PendingAlert } | undefined
let isHeld = false

/** Android ends a title after two lines, and some say all that there is to say. */
const LONGEST_TITLE = 45

function draw(alert: PendingAlert) {
  const drawn = { alert }
  open = drawn
  const { title, message, buttons } = alert
  const isLong = title.length > LONGEST_TITLE
  const end = (answer?: () => void) => {
    if (open !== drawn) return
    open = undefined
    drawNext()
    answer?.()
  }
  Alert.alert(
    isLong ? 'Quorvelle' : title,
    [isLong && title, message].filter(Boolean).join('\n\n'),
    buttons.map(({ onPress, ...button }) => ({ ...button, onPress: () => end(onPress) })),
    { onDismiss: () => end(() => endUnanswered(buttons)) },
  )
}

function drawNext() {
  if (open || isHeld || appState.getCurrent() !== 'active') return
  const next = waiting.shift()
  if (next) draw(next)
}

appState.onChange(state => {
  if (state !== 'active') return
  if (open?.alert)
    draw(open.alert) // Android may have let go of it with the page that it lay on
  else drawNext()
})

/** A link comes a moment before the app is in front again, where what is open would be drawn anew. */
function closeOpen() {
  const closing = {}
  open = closing
  const handleClosed = () => {
    if (open !== closing) return
    open = undefined
    drawNext()
  }
  void Promise.resolve(nativeDevice?.closeAlert()).then(handleClosed, handleClosed)
}

const alerts: Alerts = {
  showAlert(title, message, buttons = [{ text: 'OK' }]) {
    waiting.push({ title, message, buttons })
    drawNext()
  },
  showAlertAtOnce(title, message, buttons = [{ text: 'OK' }]) {
    if (open?.alert) waiting.unshift(open.alert)
    draw({ title, message, buttons })
  },
  holdAlerts() {
    isHeld = true
    return () => {
      isHeld = false
      drawNext()
    }
  },
  cancelQuestions() {
    const all = open?.alert ? [open.alert, ...waiting] : waiting
    const questions = all.filter(({ buttons }) => isQuestion(buttons))
    waiting = waiting.filter(alert => !questions.includes(alert))
    if (open?.alert && questions.includes(open.alert)) closeOpen()
    questions.forEach(({ buttons }) => endUnanswered(buttons))
  },
  pendingAlerts: noAlerts,
  pendingAlertsAtOnce: noAlerts,
}

export const { showAlert, showAlertAtOnce, holdAlerts, cancelQuestions, pendingAlerts, pendingAlertsAtOnce } =
  alerts
