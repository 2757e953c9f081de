import { lateComponent } from '@/core/hooks'
import type { InnerScreen, ROUTES } from '@/core/navigation'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.trainings]: InnerScreen<typeof ROUTES.trainingsList | typeof ROUTES.trainingDetail>
    /** Links bring their ids as text. With a session, that one opens over the training. */
    [ROUTES.trainingDetail]: { id: number | string; sessionId?: number | string }
  }
}

export const TrainingsList = lateComponent(() => import('./list/TrainingsList'))
export const TrainingDetail = lateComponent(() => import('./detail/TrainingDetail'))
