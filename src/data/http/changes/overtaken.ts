import { currentSession, hasEndedSince } from '../session'

/** Changes that ended while a question was open, each with its latest number. */
const changes = new Map<string, number>()
let count = 0
let openQuestions = 0

/** An answer that changes keep overtaking is taken as it comes after so many tries. */
export const MOST_REPEATS = 2

/**
 * Called when a change has ended, or may have arrived: answers to the questions that are open now may show the time
 * before it. A change by REST is known by its path, one by GraphQL by its namespace.
 */
export function noteChange(what: string): void {
  if (openQuestions > 0) changes.set(what, ++count)
}

/** Called when a question leaves. What it answers tells, once, whether a change has overtaken it. */
export function startQuestion(isAbout: (change: string) => boolean): () => boolean {
  const since = count
  openQuestions += 1
  let isOpen = true
  return () => {
    if (!isOpen) return false
    isOpen = false
    const isOvertaken = [...changes].some(([change, number]) => number > since && isAbout(change))
    openQuestions -= 1
    if (openQuestions === 0) changes.clear()
    return isOvertaken
  }
}

/** Asks again when a change has overtaken the question, before anybody sees the answer. */
export async function askCurrent<Answer>(
  isAbout: (change: string) => boolean,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  const session = currentSession()
  for (let repeats = 0; ; repeats += 1) {
    const endQuestion = startQuestion(isAbout)
    const [answer] = await Promise.allSettled([ask()])
    const isOvertaken = endQuestion()
    if (answer.status === 'rejected') throw answer.reason
    if (!isOvertaken || repeats === MOST_REPEATS || hasEndedSince(session)) return answer.value
  }
}
