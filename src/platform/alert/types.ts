export interface AlertButton {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  isPreferred?: boolean
  onPress?: () => void
}

/** An alert that waits for its answer where the system draws none. */
export interface PendingAlert {
  title: string
  message?: string
  buttons: readonly AlertButton[]
}

export interface Alerts {
  /** Without buttons there is one that says "OK". */
  showAlert(title: string, message?: string, buttons?: AlertButton[]): void
  /** The alert to draw now, if any, and what tells when it changes: made for `useSyncExternalStore`. */
  pendingAlerts: {
    getCurrent(): PendingAlert | undefined
    subscribe(onChange: () => void): () => void
    /** The button was pressed: its alert goes, and the next one comes. */
    answer(button: AlertButton): void
  }
}
