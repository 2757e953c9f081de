/*
 * Shows a survey and sends what was answered. The id from the route opens the answer sheet and
 * loads the question group, and the group names the form that is loaded next. Questions write into
 * the sheet through `setAnswer`, and `send` reads them from it. Once sent, `SURVEY_ANSWERED` is
 * dispatched, upon which `SurveyList` loads its surveys again.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { dispatch, EventTypes } from '@/core/events'
import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { surveyStore } from '@/data/stores/surveys'
import { Banner } from '@/orlim/atoms/Banner'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { AnsweringScreen } from '../components/AnsweringScreen'
import { QuestionsContainer } from '../components/QuestionsContainer'
import { answerSheets } from '../records/answerSheets'
import { fetchForm } from '../records/fetchForm'
import { sendSurvey } from '../records/sendAnswers'
import { useQuestionGroup } from '../records/useQuestionGroup'
import { SurveyHeader } from './SurveyHeader'

/**
 * `formId` is undefined until the question group is there. As a dependency it has the form fetched
 * anew once it is known.
 */
function useSurvey(formId: number | undefined) {
  const { data: survey, ...state } = useAsyncData(() => fetchForm(surveyStore(), formId), [formId])
  return { survey, ...state }
}

/** A survey of the company, answered once. */
const Survey = observer(function Survey() {
  const { t } = useTranslation()
  const { questionGroupId } = useScreenParams(ROUTES.surveyScreen)
  // The initialiser runs on the first render only, so the screen keeps one sheet for as long as it
  // is mounted.
  const [sheet] = useState(() => answerSheets().open('survey', questionGroupId))
  const { questionGroup, ...questions } = useQuestionGroup(questionGroupId)
  const { survey, ...form } = useSurvey(questionGroup?.get('surveys_form_id'))

  return (
    <AnsweringScreen
      kind="survey"
      sheet={sheet}
      questionGroup={questionGroup}
      loads={[form, questions]}
      send={asked => sendSurvey({ questionGroup: asked, rawAnswers: sheet.answers })}
      onSent={() => dispatch({ type: EventTypes.SURVEY_ANSWERED })}
    >
      {survey && questionGroup && (
        <>
          {survey.isAnonymous && (
            <Banner>
              <TextComponent>{t('screens.survey.anonymous_banner')}</TextComponent>
            </Banner>
          )}
          <SurveyHeader survey={survey} />
          <QuestionsContainer
            questionGroup={questionGroup}
            answers={sheet.answers}
            setAnswer={sheet.setAnswer}
          />
        </>
      )}
    </AnsweringScreen>
  )
})

export default Survey
