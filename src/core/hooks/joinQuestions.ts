/** Something that was asked for, as its hook says how that went. */
export interface Question {
  hasFailed: boolean
  retry: () => unknown
}

/** Several questions as one: it has failed when one of them has, and asks again for what is lost alone. */
export function joinQuestions(questions: readonly Question[]) {
  const lost = questions.filter(({ hasFailed }) => hasFailed)
  return {
    hasFailed: lost.length > 0,
    retry: () => Promise.all(lost.map(({ retry }) => retry())),
  }
}
