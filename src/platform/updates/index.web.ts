import type { Updates } from './types'

const nothingUnderWay = { isDownloading: false, isUpdateAvailable: false }

/** A page is always the newest one: reloading it is the update. */
export const updates = {
  reload: async () => window.location.reload(),
  isUpdateAvailable: async () => false,
  download: async () => {},
  getManifest: () => ({}),
  useUpdatesState: () => nothingUnderWay,
} satisfies Updates
