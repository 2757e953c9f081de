import { getDevice, note } from '../device/browserDevice'
import type { StoreReview } from './types'

export const storeReview = {
  isAvailable: async () => getDevice().canReviewInStore,
  request: async () => note({ did: 'review' }),
} satisfies StoreReview
