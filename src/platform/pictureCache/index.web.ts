import type { ClearPictureCache } from './types'

/** A browser looks after its pictures by itself. */
export const clearPictureCache = (async () => {}) satisfies ClearPictureCache
