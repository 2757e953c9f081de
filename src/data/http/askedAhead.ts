import { currentSession, hasEndedSince } from './session'

/** An older answer may have been overtaken by what somebody did elsewhere. */
const LONGEST_KEPT = 30_000

/**
 * A question that can be asked before the screen is there that wants its answer. The answer is given out once, and
 * only in the session in which it was asked for.
 */
export function askedAhead<Answer>(question: () => Promise<Answer>) {
  let held: { answer: Promise<Answer>; session: number; askedAt: number } | undefined
  let answeredSession: number | undefined
  return {
    /** Does nothing once the screen has asked: it would get that answer after its next action, as if it were new. */
    askAhead: () => {
      if (answeredSession === currentSession()) return
      held = { answer: question(), session: currentSession(), askedAt: Date.now() }
      held.answer.catch(() => {}) // whoever takes it hears of that
    },
    /** The answer that was asked for ahead, else a new one. */
    ask: (): Promise<Answer> => {
      const { answer, session = 0, askedAt = 0 } = held ?? {}
      held = undefined
      answeredSession = currentSession()
      const isGood = answer && !hasEndedSince(session) && Date.now() - askedAt < LONGEST_KEPT
      return isGood ? answer : question()
    },
  }
}
