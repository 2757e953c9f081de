/** What a hook such as `useAnswer` says of its question. */
export interface Question {
  hasFailed: boolean
  retry: () => unknown
}

/** Several questions as one: it has failed when one of them has, and `retry` asks only those again that have failed. */
export function joinQuestions(questions: readonly Question[]) {
  const failed = questions.filter(({ hasFailed }) => hasFailed)
  return {
    hasFailed: failed.length > 0,
    retry: () => Promise.allSettled(failed.map(async ({ retry }) => retry())), // one that fails ends no other
  }
}
