import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import {
  type Answers,
  type QuestionModel,
  QuestionType,
  RatingQuestionModel,
  SingleChoiceQuestionModel,
} from '@/data/stores/surveys'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { BlockHeading } from './BlockHeading'
import { NumberQuestion, RatingQuestion, SingleChoiceQuestion, TextQuestion } from './questionInputs'

type SetAnswer = (questionId: number, value: unknown) => void

export interface AnsweringProps {
  answers: Answers
  setAnswer: SetAnswer
}

interface QuestionsProps extends AnsweringProps {
  categoryName?: string
  questions: readonly QuestionModel[]
}

/** Questions that belong together, numbered from 1. Of a kind that the app doesn't know, none is drawn. */
export const Questions = ({ categoryName, questions, answers, setAnswer }: QuestionsProps) => (
  <View style={styles.block}>
    {!!categoryName && <BlockHeading>{categoryName}</BlockHeading>}
    {questions
      .filter(question => question.type())
      .map((question, index) => (
        <AskedQuestion
          key={question.id}
          question={question}
          questionNumber={String(index + 1)}
          value={answers[question.id]}
          setAnswer={setAnswer}
        />
      ))}
  </View>
)

interface AskedQuestionProps {
  question: QuestionModel
  questionNumber: string
  value: unknown
  setAnswer: SetAnswer
}

/** Drawn anew when its own answer changes, not when any does. */
const AskedQuestion = memo(function AskedQuestion({ question, setAnswer, ...props }: AskedQuestionProps) {
  const onChange = (value: unknown) => setAnswer(question.id, value)
  if (question instanceof RatingQuestionModel)
    return <RatingQuestion question={question} onChange={onChange} {...props} />
  if (question instanceof SingleChoiceQuestionModel)
    return <SingleChoiceQuestion question={question} onChange={onChange} {...props} />
  if (question.type() === QuestionType.cents)
    return <NumberQuestion question={question} onChange={onChange} {...props} />
  return <TextQuestion question={question} onChange={onChange} {...props} />
})

const styles = StyleSheet.create({ block: { gap: dimensions.s12 } })
