import type { ROUTES } from '@/core/navigation'
import { placeholderScreen } from '@/orlim/templates/placeholders'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    /** Links bring their ids as text. With a session, that one opens over the training. */
    [ROUTES.trainingDetail]: { id: number | string; sessionId?: number | string }
  }
}

export const TrainingDetail = placeholderScreen('common.trainings')
