/*
 * Empties expo-image's memory and disk caches side by side.
 */
import type { ClearPictureCache } from './types'

export const clearPictureCache = (async () => {
  const { Image } = await import('expo-image')
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
}) satisfies ClearPictureCache
