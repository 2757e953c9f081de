export interface NotificationContent {
  title: string
  body: string
  data?: Record<string, unknown>
}

/** A notification that was shown: what the app is told of it. */
export interface DeliveredNotification {
  identifier: string
  title?: string | null
  body?: string | null
  data: Record<string, unknown>
}

/** What the system says about the permission to notify. */
export interface NotificationPermission {
  status: 'granted' | 'denied' | 'undetermined'
  granted: boolean
  canAskAgain: boolean
  expires: 'never' | number
}

export interface Notifications {
  getPermission(): Promise<NotificationPermission>
  requestPermission(): Promise<NotificationPermission>
  /** Shows the notification at the given time, or at once. Answers its identifier. */
  schedule(content: NotificationContent, at?: { identifier: string; date: Date }): Promise<string>
  /** Whether notifications show at their time. Newer phones show them when it suits them, unless that was allowed. */
  areOnTime(): boolean
  /** Opens the system's own page, where people allow that. What was scheduled before must be scheduled again. */
  openTimeSettings(): Promise<void>
  cancel(identifier: string): Promise<void>
  cancelAll(): Promise<void>
  /** The identifiers of what is still to come. */
  getScheduled(): Promise<string[]>
  /** What was shown and lies in the tray. */
  getDelivered(): Promise<DeliveredNotification[]>
  /** Takes a notification that was shown out of the tray. */
  dismiss(identifier: string): Promise<void>
  /** Android wants to know the kind of notifications before the first one; calling it again changes nothing. */
  createChannel(): Promise<void>
  /** The address of this device at the push service; null in a build that was made without one. */
  getPushToken(options: { isDevelopment: boolean }): Promise<string | null>
  /** Decides which notifications show, with sound, while the app is in front. */
  setPresentation(shouldShow: (notification: DeliveredNotification) => boolean): Promise<void>
  /** The notification that was tapped last, also when the tap started the app. */
  getLastTap(): Promise<DeliveredNotification | null>
  /** The results of both end the listening. */
  onTap(listener: (notification: DeliveredNotification) => void): () => void
  onReceived(listener: (notification: DeliveredNotification) => void): () => void
}
