/*
 * Loads the sharing library when a method needs it, then hands the call on.
 */
import type { Share } from './types'

const load = () => import('expo-sharing')

export const share: Share = {
  isAvailable: async () => (await load()).isAvailableAsync(),
  shareFile: async (uri, mediaType) => (await load()).shareAsync(uri, { mimeType: mediaType }),
}
