import { LoadFailure } from './LoadFailure'

/** Something that was asked for, as its hook says how that went. */
export interface Question {
  hasFailed: boolean
  retry: () => unknown
}

/** One line for all that a screen stands without, and the way to ask for it again. */
export function MissingParts({ questions }: { questions: readonly Question[] }) {
  const lost = questions.filter(({ hasFailed }) => hasFailed)
  return lost.length > 0 && <LoadFailure isPart onRetry={() => lost.forEach(({ retry }) => void retry())} />
}
