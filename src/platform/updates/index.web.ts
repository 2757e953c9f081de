import { changeDevice, getDevice } from '../device/browserDevice'
import type { Updates } from './types'

const nothingUnderWay = { isDownloading: false, isUpdateAvailable: false }

/** A page is always the newest one, unless whoever drives it says that there is an update. */
export const updates: Updates = {
  // The page goes a moment later. Until then, nobody who waits for its end may go on.
  reload: () => new Promise(() => window.location.reload()),
  isUpdateAvailable: async () => getDevice().hasUpdate,
  download: async () => changeDevice({ hasUpdate: false }),
  getManifest: () => ({}),
  useUpdatesState: () => nothingUnderWay,
}
