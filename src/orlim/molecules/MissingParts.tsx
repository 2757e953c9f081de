import { joinQuestions, type Question } from '@/core/hooks'

import { LoadFailure } from './LoadFailure'

/** One line for all that a screen stands without, and the way to ask for it again. */
export function MissingParts({ questions }: { questions: readonly Question[] }) {
  const { hasFailed, retry } = joinQuestions(questions)
  return hasFailed && <LoadFailure isPart onRetry={() => void retry()} />
}
