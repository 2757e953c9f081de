/** The picture that stands before the app has drawn anything. */
export interface SplashScreen {
  /** It stays until it is hidden, and not only until something has been drawn. */
  keep(): void
  hide(): Promise<void>
}
