export interface Fonts {
  /** Makes the app's font families known. Call it once, before the first text is drawn. */
  register(): void
}
