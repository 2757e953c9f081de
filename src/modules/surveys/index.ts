import type { ROUTES } from '@/core/navigation'
import { placeholderScreen } from '@/orlim/templates/placeholders'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.surveyScreen]: { questionGroupId: number }
  }
}

/** Where a survey is answered. */
export const Survey = placeholderScreen('screens.survey.title', {
  icon: 'place',
  emptyTitleKey: 'screens.survey.title',
  emptyDescriptionKey: 'screens.survey.exit_without_saving.subtitle',
})
