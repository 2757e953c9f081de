export interface AlertButton {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  isPreferred?: boolean
  /** For a "cancel" that does something, such as leaving unsaved: a question that goes unanswered doesn't run it. */
  isChoice?: boolean
  onPress?: () => void
}

/** An alert that waits for its answer where the system draws none. */
export interface PendingAlert {
  title: string
  message?: string
  buttons: readonly AlertButton[]
}

export interface AlertQueue {
  /** The alert to draw now, if any, and what tells when it changes: made for `useSyncExternalStore`. */
  getCurrent(): PendingAlert | undefined
  subscribe(onChange: () => void): () => void
  /** The button was pressed: its alert goes, and the next one comes. */
  answer(button: AlertButton): void
}

type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void

export interface Alerts {
  /** Without buttons there is one that says "OK". */
  showAlert: ShowAlert
  /** For what people ask for while the app itself is covered: it doesn't wait for that to end. */
  showAlertAtOnce: ShowAlert
  /** Lets the alerts of the app wait until the result is called, where the system draws them. */
  holdAlerts(): () => void
  /** Closes the open questions of the app, unanswered: people are led away from what they are about. */
  cancelQuestions(): void
  pendingAlerts: AlertQueue
  pendingAlertsAtOnce: AlertQueue
}
