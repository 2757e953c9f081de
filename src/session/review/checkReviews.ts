import { ErrorLogger } from '@/core/logging'
import { getInteractions, getReviewPerformed, setReviewPerformed } from '@/core/storage'
import { storeReview } from '@/platform/storeReview'

import { askWhetherEnjoyed } from './dialogs'

/** How many interactions somebody must have had with the app before they are asked what they think of it. */
export const ReviewThresholdOptions = { ClockOut: 50, Default: 150 } as const
export type ReviewThresholdOptions = (typeof ReviewThresholdOptions)[keyof typeof ReviewThresholdOptions]

async function checkReviewsOnce(threshold: ReviewThresholdOptions) {
  if (await getReviewPerformed()) return
  if ((await getInteractions()) <= threshold) return
  if (!(await storeReview.isAvailable())) return
  askWhetherEnjoyed()
  await setReviewPerformed() // whatever the answer is: nobody is asked twice
}

let lastCheck = Promise.resolve()

/** Asks people who use the app a lot whether they enjoy it. Checks run one after another, or two would both ask. */
export function checkReviews(
  threshold: ReviewThresholdOptions = ReviewThresholdOptions.Default,
): Promise<void> {
  lastCheck = lastCheck
    .then(() => checkReviewsOnce(threshold))
    .catch((error: unknown) => ErrorLogger.trackError(error, { hint: 'Asking for a review' }))
  return lastCheck
}
