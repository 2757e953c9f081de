/*
 * Declares which parameters the task routes take and which component each route shows. The detail
 * and file screens are defined once and spread into both the tab's table and the onboarding's, so
 * a task opens within whichever of the two it was chosen from. Components sit behind dynamic
 * imports.
 */
import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'
import type { TasksValueObjectsTaskIdentifierEnum } from '@/data/graphql/generated/enums/TasksValueObjectsTaskIdentifierEnum'
import { surveyScreens } from '@/modules/surveys'
import { withTexts } from '@/orlim/atoms/DescriptionHTML'

/**
 * Merges into the interface of the navigation module, which is how
 * `useScreenParams(ROUTES.taskFile)` gets its type.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.tasksTab]: InnerScreen<typeof ROUTES.tasksListScreen | typeof ROUTES.taskDetailScreen>
    [ROUTES.taskDetailScreen]: {
      /** Links bring it as text. */
      id: number | string
      /** The task's own, or whatever a link says. */
      type?: string
      /** Only links have it. */
      task_identifier?: TasksValueObjectsTaskIdentifierEnum
    }
    [ROUTES.taskFile]: { documentId: number }
  }
}

/**
 * `satisfies` checks the entries without widening the type, so the exact routes stay known where
 * this is spread.
 */
const taskScreens = {
  [ROUTES.taskDetailScreen]: {
    component: lateComponent(() => withTexts(import('./detail/TaskDetailWithFormProvider'))),
    hidesTabBar: true,
  },
  [ROUTES.taskFile]: { component: lateComponent(() => import('./taskFile/TaskFile')), hidesTabBar: true },
} satisfies ScreenTable

export const tasksTabScreens: ScreenTable = {
  [ROUTES.tasksListScreen]: { component: lateComponent(() => import('./list/TaskListWithProvider')) },
  ...taskScreens,
}

/**
 * The survey entry is the surveys module's own, so both places show the same screen.
 */
export const onboardingScreens: ScreenTable = {
  [ROUTES.onboardingTasks]: {
    component: lateComponent(() => import('./onboarding/OnboardingListWithProvider')),
  },
  ...taskScreens,
  [ROUTES.surveyScreen]: surveyScreens[ROUTES.surveyScreen],
}
