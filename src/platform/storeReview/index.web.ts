/*
 * Answers from the browser device's state and merely notes a request.
 */
import { getDevice, note } from '../device/browserDevice'
import type { StoreReview } from './types'

export const storeReview: StoreReview = {
  isAvailable: async () => getDevice().canReviewInStore,
  request: async () => note({ did: 'review' }),
}
