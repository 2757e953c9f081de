import { changeDevice, getDevice } from '../device/browserDevice'
import type { Updates } from './types'

// The page goes a moment later. Until then, nobody who waits for its end may go on.
const reload = () => new Promise<void>(() => window.location.reload())

const tabs = new BroadcastChannel('reload')
tabs.onmessage = reload

const nothingUnderWay = { isDownloading: false, isUpdateAvailable: false }

/** A page is always the newest one, unless whoever drives it says that there is an update. */
export const updates: Updates = {
  reload,
  reloadEverywhere() {
    tabs.postMessage('')
    return reload()
  },
  isUpdateAvailable: async () => getDevice().hasUpdate,
  download: async () => changeDevice({ hasUpdate: false }),
  getManifest: () => ({}),
  useUpdatesState: () => nothingUnderWay,
}
