import { note } from '../device/browserDevice'
import type { Share } from './types'

/** Few browsers share files, but every browser saves them. */
export const share: Share = {
  isAvailable: async () => true,
  async shareFile(uri) {
    note({ did: 'share', uri })
    const link = document.createElement('a')
    link.href = uri
    link.download = decodeURIComponent(uri.split('#')[1] ?? '') // where `saveFile` puts the name
    link.click()
  },
}
