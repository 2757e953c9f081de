/*
 * Puts a review together from four loads and one answer sheet, and hands them to AnsweringScreen
 * along with a callback for the sending. The question group has to arrive before the form, because
 * it names the form's id; groups and competencies load independently. The content shows once all
 * four are there: header, questions, competencies, then the score questions. What is written goes
 * to the sheet and not into local state.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { performanceReviewStore } from '@/data/stores/surveys'

import { AnsweringScreen } from '../components/AnsweringScreen'
import { answerSheets } from '../records/answerSheets'
import { fetchForm } from '../records/fetchForm'
import { CompetenciesAssessments } from './CompetenciesAssessments'
import { useGetCompetencies } from './competencies'
import { PerformanceReviewHeader } from './PerformanceReviewHeader'
import { ReviewsQuestionsContainer, ScoreQuestionsContainer } from './questionBlocks'
import { useQuestionGroup } from './questionGroup'
import { getGroupNameTranslated, useFetchGroups } from './respondentGroups'
import { sendPerformanceReview } from './sendPerformanceReview'

/**
 * Until the question group has arrived, formId is undefined and fetchForm brings nothing; the
 * changed input then starts the real request.
 */
function usePerformanceReview(formId: number | undefined) {
  const { data: performanceReview, ...state } = useAsyncData(
    () => fetchForm(performanceReviewStore(), formId),
    [formId],
  )
  return { performanceReview, ...state }
}

/** A review of a colleague or of oneself, answered once. */
const PerformanceReview = observer(function PerformanceReview() {
  const { questionGroupId } = useScreenParams(ROUTES.performanceReviewScreen)
  // The initialiser runs once per mount. A return to the same question group finds the sheet begun
  // before, unless that has been dropped or the sheets were reset.
  const [sheet] = useState(() => answerSheets().open('review', questionGroupId))
  const { groups, ...groupsLoad } = useFetchGroups(questionGroupId)
  const { competencies, ...competenciesLoad } = useGetCompetencies()
  const { questionGroup, ...questions } = useQuestionGroup(questionGroupId)
  const { performanceReview, ...form } = usePerformanceReview(questionGroup?.get('surveys_form_id'))

  const currentAssessments = questionGroup?.competenciesAssessments
  const assessedIds = currentAssessments?.map(({ competency_id }) => competency_id) ?? []
  // The assessments name competencies by number, so the model's id is converted before comparing.
  // A competency with an empty scale is left out: it offers no place to choose and would keep
  // areAssessed false.
  const assessed = (competencies ?? []).filter(
    ({ id, options }) => assessedIds.includes(Number(id)) && options.length > 0,
  )
  // With competencies 4 and 7 to assess and only '4' on the sheet this is false. With none to
  // assess, every gives true, so a review without competencies isn't held back.
  const areAssessed = assessed.every(({ id }) => sheet.assessments[String(id)] !== undefined)
  const answering = { answers: sheet.answers, setAnswer: sheet.setAnswer }

  return (
    <AnsweringScreen
      kind="review"
      sheet={sheet}
      questionGroup={questionGroup}
      loads={[form, questions, groupsLoad, competenciesLoad]}
      isRestComplete={areAssessed}
      send={asked =>
        sendPerformanceReview({
          questionGroup: asked,
          rawAnswers: sheet.answers,
          assessmentsAnswers: sheet.assessments,
          currentAssessments,
        })
      }
    >
      {questionGroup && performanceReview && groups && competencies && (
        <>
          <PerformanceReviewHeader
            review={performanceReview}
            target={questionGroup.target}
            respondent={questionGroup.respondent}
            group={getGroupNameTranslated(questionGroup.respondentGroup?.get('name'))}
          />
          <ReviewsQuestionsContainer questionGroup={questionGroup} {...answering} />
          <CompetenciesAssessments
            competencies={assessed}
            assessmentsAnswers={sheet.assessments}
            setAssessmentAnswer={sheet.setAssessment}
          />
          <ScoreQuestionsContainer questionGroup={questionGroup} {...answering} />
        </>
      )}
    </AnsweringScreen>
  )
})

export default PerformanceReview
