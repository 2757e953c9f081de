import { getComplaint, joinErrors } from './failures'
import { Refusal, SessionEnded } from './verdict'

declare const ended: unique symbol
declare const proven: unique symbol

/**
 * The body of an answer to an ended session (401). It reaches the caller like any other answer, because the
 * sign-out that it starts replaces the screen anyway; but it holds no records and no attributes, so it has no
 * readable type either.
 */
export interface EndedSession {
  readonly [ended]: true
}

/** An answer as it came. Ask `hasSucceeded` before reading it. */
export type Answer<Body> = Body | EndedSession

const endedSessions = new WeakSet<object>()

/** Keeps the status with the body of a 401, so that nobody downstream takes it for a result. */
export function markEndedSession(body: unknown): object {
  const marked = typeof body === 'object' && body !== null ? body : {}
  endedSessions.add(marked)
  return marked
}

export function isEndedSession(answer: unknown): answer is EndedSession {
  return typeof answer === 'object' && answer !== null && endedSessions.has(answer)
}

function hasErrors(answer: unknown): boolean {
  if (typeof answer !== 'object' || answer === null || !('errors' in answer)) return false
  const { errors } = answer
  return typeof errors === 'object' && errors !== null ? Object.keys(errors).length > 0 : Boolean(errors)
}

/**
 * Whether a call has done what it should: the one place that decides, for REST answers and for the payloads of
 * GraphQL mutations alike. An absent payload, one with `errors` and the answer to an ended session are failures.
 * Name the records that the call should have brought as well; a missing one makes it a failure too:
 *
 *     const payload = result.data?.timeoffMutations.createLeave
 *     if (!hasSucceeded(payload, payload?.leave)) return tellFailure()
 */
export function hasSucceeded<Body>(
  answer: Answer<Body>,
  ...broughtRecords: unknown[]
): answer is Body & { readonly [proven]: true } {
  const isThere = (value: unknown) => value !== null && value !== undefined
  return [answer, ...broughtRecords].every(isThere) && !isEndedSession(answer) && !hasErrors(answer)
}

/** GraphQL lists its refusals as records, REST names the attribute that each is about. */
function wordsOf(answer: object): string {
  const errors: unknown = Reflect.get(answer, 'errors')
  const isListOfRecords = Array.isArray(errors) && errors.every(error => typeof error === 'object')
  return isListOfRecords ? joinErrors(errors) : (getComplaint(errors) ?? '')
}

/**
 * The answer, once it has proven that the call has done what it should. Otherwise it fails: as a refusal in the platform's
 * own words, or, where it just lacks what it should have brought, as a change that may have been made all the same.
 */
export function requireSuccess<Body>(answer: Answer<Body>, ...broughtRecords: unknown[]) {
  if (hasSucceeded(answer, ...broughtRecords)) return answer
  if (isEndedSession(answer)) throw new SessionEnded()
  if (hasErrors(answer)) throw new Refusal(wordsOf(answer as object))
  throw new Error('The answer lacks what it should bring')
}
