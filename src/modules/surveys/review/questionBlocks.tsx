/*
 * Divides the questions of a review between two places: the ordinary ones, with or without a
 * category, and the scored ones without a category.
 */
import { useTranslation } from '@/core/i18n'

import { QuestionBlocks } from '../components/QuestionBlocks'
import { type AnsweringProps, Questions } from '../components/Questions'
import type { QuestionGroupModel } from './questionGroup'

interface ContainerProps extends AnsweringProps {
  questionGroup: QuestionGroupModel
}

/**
 * A question without a category shows here only if it has no score type; ScoreQuestionsContainer
 * takes those whose type is among ScoreTypes.
 */
export const ReviewsQuestionsContainer = ({ questionGroup, ...answering }: ContainerProps) => (
  <QuestionBlocks
    withoutCategory={questionGroup.withoutCategoryWithoutType}
    withCategory={questionGroup.withCategory}
    {...answering}
  />
)

/** The questions that sum the review up. */
export function ScoreQuestionsContainer({ questionGroup, ...answering }: ContainerProps) {
  const { t } = useTranslation()
  return (
    <Questions
      categoryName={t('screens.performance_review.score_questions')}
      questions={questionGroup.withoutCategoryWithScoreType}
      {...answering}
    />
  )
}
