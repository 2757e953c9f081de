/*
 * Fetches the store's page without cookies and reads the version out of its text; with no address
 * set, nothing is fetched and the answer is null.
 */
import { buildSettings } from '../buildSettings'
import { readListing } from './readListing'
import type { StoreVersion } from './types'

export const storeVersion: StoreVersion = {
  async getLatest() {
    if (!buildSettings.PLAY_STORE_URL) return null
    const response = await fetch(buildSettings.PLAY_STORE_URL, { credentials: 'omit' })
    if (!response.ok) throw new Error(`The store answered with status ${response.status}`)
    return readListing(await response.text())
  },
}
