/*
 * Fills the shared announcement sheet with the texts and drawing for performance reviews; skipping
 * it or pressing its button sets their stored flag, and the button then opens the
 * 'performance_reviews' tab.
 */
import { PerformanceReview } from '@/orlim/illustrations/PerformanceReview'

import { FeatureAnnouncement } from './FeatureAnnouncement'
import { openTab } from './openTab'
import { performanceReviews } from './seen'

export default function PerformanceReviewsAnnouncement() {
  return (
    <FeatureAnnouncement
      title="announcements.performance_reviews.title"
      description="announcements.performance_reviews.description"
      picture={<PerformanceReview />}
      cta="announcements.performance_reviews.cta"
      onCta={() => openTab('performance_reviews')}
      setAsSeen={performanceReviews.setAnnouncementAsSeen}
    />
  )
}
