import type { QuestionModel } from '@/data/stores/surveys'

import { type AnsweringProps, Questions } from './Questions'

interface QuestionBlocksProps extends AnsweringProps {
  withoutCategory: readonly QuestionModel[]
  withCategory: readonly QuestionModel[]
}

const categoryOf = (question: QuestionModel) => Number(question.surveysQuestionCategoryId)

/** Those without a category first, then a block for each category, in the order of their ids. */
export function QuestionBlocks({ withoutCategory, withCategory, ...answering }: QuestionBlocksProps) {
  const categories = [...new Set(withCategory.map(categoryOf))].sort((one, other) => one - other)
  return (
    <>
      {withoutCategory.length > 0 && <Questions questions={withoutCategory} {...answering} />}
      {categories.map(id => {
        const questions = withCategory.filter(question => categoryOf(question) === id)
        const categoryName = questions[0]?.surveysQuestionCategoryName
        return <Questions key={id} categoryName={categoryName} questions={questions} {...answering} />
      })}
    </>
  )
}
