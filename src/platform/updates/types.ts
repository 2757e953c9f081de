/** What the update service has under way, as a screen can follow it. */
export interface UpdatesState {
  isDownloading: boolean
  isUpdateAvailable: boolean
  downloadError?: Error
  /** The manifest of the update that was downloaded and waits for the next start. */
  downloadedManifest?: object
}

/** New versions of the app's scripts, delivered over the air. */
export interface Updates {
  /** Starts the scripts again, on a downloaded update when there is one. */
  reload(): Promise<void>
  /** The same, and in a browser's other tabs, too. */
  reloadEverywhere(): Promise<void>
  isUpdateAvailable(): Promise<boolean>
  download(): Promise<void>
  /** The manifest of the running update; a build that runs its own scripts has none. */
  getManifest(): Record<string, unknown>
  useUpdatesState(): UpdatesState
}
