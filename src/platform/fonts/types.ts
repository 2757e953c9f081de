export interface Fonts {
  /** Makes the app's font families known. Call it once, before the first text is drawn. */
  register(): void
  /** What a text's style has to name, so that it looks much the same until its file is there. */
  withFallback(family: string): string
}
