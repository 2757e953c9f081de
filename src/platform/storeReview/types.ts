/** The store's own dialog for a review, shown over the app. */
export interface StoreReview {
  isAvailable(): Promise<boolean>
  request(): Promise<void>
}
