/*
 * Ties three routes to the components that answer them, each imported through `lateComponent` and
 * shown without the tab bar. All three take the id of a question group as their parameter.
 */
import { lateComponent } from '@/core/hooks'
import { ROUTES, type ScreenTable } from '@/core/navigation'

interface AnsweringParams {
  questionGroupId: number
}

/**
 * Merges into the interface of the navigation module, so that the parameters of these routes are
 * typed there too.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.surveyScreen]: AnsweringParams
    [ROUTES.performanceReviewScreen]: AnsweringParams
    [ROUTES.enpsScreen]: AnsweringParams
  }
}

/** They open from the inbox, and the survey from the onboarding, too. */
export const surveyScreens = {
  [ROUTES.surveyScreen]: { component: lateComponent(() => import('./survey/Survey')), hidesTabBar: true },
  [ROUTES.performanceReviewScreen]: {
    component: lateComponent(() => import('./review/PerformanceReview')),
    hidesTabBar: true,
  },
  [ROUTES.enpsScreen]: { component: lateComponent(() => import('./enps/Enps')), hidesTabBar: true },
} satisfies ScreenTable
