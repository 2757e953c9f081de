import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'
import { withTexts } from '@/orlim/atoms/DescriptionHTML'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.trainings]: InnerScreen<typeof ROUTES.trainingsList | typeof ROUTES.trainingDetail>
    /** Links bring their ids as text. With a session, that one opens over the training. */
    [ROUTES.trainingDetail]: { id: number | string; sessionId?: number | string }
  }
}

/** The home screen opens one, too. */
export const TrainingDetail = lateComponent(() => withTexts(import('./detail/TrainingDetail')))

export const screens: ScreenTable = {
  [ROUTES.trainingsList]: { component: lateComponent(() => import('./list/TrainingsList')) },
  [ROUTES.trainingDetail]: { component: TrainingDetail },
}
