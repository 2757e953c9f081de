/*
 * Builds the cards for surveys, performance reviews and enps from one factory. They differ in the
 * screen they open and the label of the button; the request's resourceIdentifier travels along as
 * questionGroupId.
 */
import { type TranslationKey, useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'

import { QuickActionButton } from './QuickActionButton'
import { Request, type RequestCardProps } from './Request'

type AnsweringScreen =
  typeof ROUTES.surveyScreen | typeof ROUTES.performanceReviewScreen | typeof ROUTES.enpsScreen

/** The cards of what is answered on a screen of its own. */
const questionRequest = (screen: AnsweringScreen, buttonKey: TranslationKey) =>
  function QuestionRequest({ request }: RequestCardProps) {
    const { t } = useTranslation()
    const { navigate } = useStackNavigation()
    // The button is left out for undefined alone, so an id of 0 would still get one.
    const { resourceIdentifier: questionGroupId } = request
    return (
      <Request
        request={request}
        buttons={
          questionGroupId !== undefined && (
            <QuickActionButton request={request} onClick={() => navigate(screen, { questionGroupId })}>
              {t(buttonKey)}
            </QuickActionButton>
          )
        }
      />
    )
  }

/**
 * The factory runs once per card, at module level. Called while drawing, it would give a new
 * component type each time, and React would mount the card anew.
 */
export const SurveyRequest = questionRequest(ROUTES.surveyScreen, 'screens.inbox.requests.survey.button')
export const PerformanceRequestReviewRequest = questionRequest(
  ROUTES.performanceReviewScreen,
  'screens.inbox.requests.performance_review.button',
)
export const EnpsRequest = questionRequest(ROUTES.enpsScreen, 'screens.inbox.requests.enps.button')
