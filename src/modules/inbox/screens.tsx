import { lateComponent } from '@/core/hooks'
import type { ROUTES } from '@/core/navigation'
import { placeholderScreen } from '@/orlim/templates/placeholders'

interface AnsweringParams {
  questionGroupId: number
}

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.performanceReviewScreen]: AnsweringParams
    [ROUTES.enpsScreen]: AnsweringParams
  }
}

export const InboxScreen = lateComponent(() => import('./InboxScreen'))

export const PerformanceReview = placeholderScreen('screens.performance_review.title', {
  icon: 'place',
  emptyTitleKey: 'screens.performance_review.title',
  emptyDescriptionKey: 'screens.performance_review.exit_without_saving.subtitle',
})
export const Enps = placeholderScreen('screens.enps.title', {
  icon: 'place',
  emptyTitleKey: 'screens.enps.title',
  emptyDescriptionKey: 'screens.enps.exit_without_saving.subtitle',
})
