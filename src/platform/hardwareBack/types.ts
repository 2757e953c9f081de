/** The device's own back button. */
export interface HardwareBack {
  /**
   * The newest listener is asked first, and the first that answers true has taken the press. The result ends the
   * listening.
   */
  addListener(listener: () => boolean): () => void
  /** Whether React Native's `Modal` keeps the press to itself, and tells of it by `onRequestClose` alone. */
  isKeptByModals: boolean
}
