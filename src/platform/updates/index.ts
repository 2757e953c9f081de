import { reloadAppAsync } from 'expo'
import * as ExpoUpdates from 'expo-updates'

import type { Updates } from './types'

// The update service is off in development builds, and may fail; the app must be able to start again all the same.
const reload = () =>
  ExpoUpdates.isEnabled ? ExpoUpdates.reloadAsync().catch(() => reloadAppAsync()) : reloadAppAsync()

export const updates: Updates = {
  reload,
  reloadEverywhere: reload,
  isUpdateAvailable: async () =>
    ExpoUpdates.isEnabled && (await ExpoUpdates.checkForUpdateAsync()).isAvailable,
  download: async () => {
    await ExpoUpdates.fetchUpdateAsync()
  },
  getManifest: () => ({ ...ExpoUpdates.manifest }),
  useUpdatesState: () => {
    const { isDownloading, isUpdateAvailable, downloadError, downloadedUpdate } = ExpoUpdates.useUpdates()
    return { isDownloading, isUpdateAvailable, downloadError, downloadedManifest: downloadedUpdate?.manifest }
  },
}
