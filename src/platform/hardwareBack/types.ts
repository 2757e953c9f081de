/** The device's own back button. */
export interface HardwareBack {
  /**
   * The newest listener is asked first, and the first that answers true has taken the press. The result ends the
   * listening. "leave" takes the press from everybody else and out of the app.
   */
  addListener(listener: () => boolean | 'leave'): () => void
  /** Whether React Native's `Modal` keeps the press to itself, and tells of it by `onRequestClose` alone. */
  isKeptByModals: boolean
  /** What such a `Modal` does to leave the app. A browser leaves by itself. */
  leaveApp(): void
}
