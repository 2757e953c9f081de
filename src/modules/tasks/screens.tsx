import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'
import type { TasksValueObjectsTaskIdentifierEnum } from '@/data/graphql/generated/enums/TasksValueObjectsTaskIdentifierEnum'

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

export const TaskListWithProvider = lateComponent(() => import('./list/TaskListWithProvider'))
export const TaskDetailWithFormProvider = lateComponent(() => import('./detail/TaskDetailWithFormProvider'))
export const TaskFile = lateComponent(() => import('./taskFile/TaskFile'))
export const OnboardingListWithProvider = lateComponent(
  () => import('./onboarding/OnboardingListWithProvider'),
)
