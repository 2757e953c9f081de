import type { QuestionGroupModel } from '@/data/stores/surveys'

import { QuestionBlocks } from './QuestionBlocks'
import type { AnsweringProps } from './Questions'

interface QuestionsContainerProps extends AnsweringProps {
  questionGroup: QuestionGroupModel
}

/** All questions of a survey or a poll. */
export const QuestionsContainer = ({ questionGroup, ...answering }: QuestionsContainerProps) => (
  <QuestionBlocks
    withoutCategory={questionGroup.withoutCategory}
    withCategory={questionGroup.withCategory}
    {...answering}
  />
)
