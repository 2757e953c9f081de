/*
 * Loads the review library when it is needed and hands calls on.
 */
import type { StoreReview } from './types'

const load = () => import('expo-store-review')

export const storeReview: StoreReview = {
  isAvailable: async () => (await load()).isAvailableAsync(),
  request: async () => (await load()).requestReview(),
}
