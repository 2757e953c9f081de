import {
  type FastStorageKey,
  getBooleanFromSecureStore,
  getFastStorageItem,
  setBooleanWithSecureStore,
  setFastStorageItem,
} from '@/core/storage'

/** Forgotten at a sign-out: the next person on the phone is told as well. */
const createSeenFlag = (key: FastStorageKey) => ({
  getAnnouncementSeen: () => getFastStorageItem(key) ?? false,
  setAnnouncementAsSeen: () => setFastStorageItem(key, true),
})

export const shiftSwaps = createSeenFlag('seen_swap_shifts_announcement')
export const performanceReviews = createSeenFlag('seen_performance_reviews_announcement')
export const calendar = createSeenFlag('seen_new_calendar_announcement')

const PRODUCT_UPDATES = 'seen_product_updates_announcement'

/** The phone remembers this one through every sign-out. */
export const getProductUpdatesAnnouncementSeen = () => getBooleanFromSecureStore(PRODUCT_UPDATES)
export const setProductUpdatesAnnouncementAsSeen = () => setBooleanWithSecureStore(PRODUCT_UPDATES, true)
