/*
 * Adds the competency assessments to the answers of a performance review and leaves the sending to
 * `sendAnswers`. The option that an assessment came with is dropped: with 77 on competency 5 and
 * the answers `{ 5: '2' }`, '2' goes out.
 */
import type { Answers, CompetencyAssessment, QuestionSet } from '@/data/stores/surveys'

import type { AnswerSheet } from '../records/answerSheets'
import { sendAnswers } from '../records/sendAnswers'

type AssessmentsAnswers = AnswerSheet['assessments']

/** The platform gets its own assessments back, each with the place that was chosen on the scale of its competency. */
const reconciliateCompetencyValues = (
  assessments: readonly CompetencyAssessment[],
  answers: AssessmentsAnswers,
) =>
  assessments.map(({ id, assessment_group_id, competency_id, description }) => ({
    id,
    assessment_group_id,
    competency_option_id: answers[competency_id],
    competency_id,
    description,
  }))

interface Review {
  questionGroup: QuestionSet
  rawAnswers: Answers
  assessmentsAnswers: AssessmentsAnswers
  currentAssessments: readonly CompetencyAssessment[] | undefined
}

/**
 * An empty list is truthy and still goes out as `[]`; only an undefined one adds nothing.
 */
export const sendPerformanceReview = ({ currentAssessments, assessmentsAnswers, ...answering }: Review) =>
  sendAnswers(
    answering,
    currentAssessments && {
      competencies_assessments: reconciliateCompetencyValues(currentAssessments, assessmentsAnswers),
    },
  )
