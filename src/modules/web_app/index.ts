import { lateComponent } from '@/core/hooks'
import type { ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    /** Any page of the web front end. The screen closes when the page has led to `closePath`. */
    [ROUTES.webApp]: { path: string; closePath?: string }
  }
}

export const GoalsNavigator = lateComponent(() => import('./GoalsNavigator'))
export const PerformanceReviews = lateComponent(() => import('./PerformanceReviews'))
export const WebApp = lateComponent(() => import('./WebApp'))
