import { lateComponent } from '@/core/hooks'
import type { ROUTES } from '@/core/navigation'

interface AnsweringParams {
  questionGroupId: number
}

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.surveyScreen]: AnsweringParams
    [ROUTES.performanceReviewScreen]: AnsweringParams
    [ROUTES.enpsScreen]: AnsweringParams
  }
}

export const Survey = lateComponent(() => import('./survey/Survey'))
export const PerformanceReview = lateComponent(() => import('./review/PerformanceReview'))
export const Enps = lateComponent(() => import('./enps/Enps'))
