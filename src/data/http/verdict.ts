import { t } from '@/core/i18n'

import { HttpError, isNetworkError, NO_ANSWER } from './HttpError'

/** What a gateway says while nobody is behind it. */
const GATEWAY_STATUSES = [502, 503, 504]

export const isGatewayStatus = (status: number | undefined) => GATEWAY_STATUSES.includes(status ?? 0)

/** The platform's own words reach callers as they came; the status that belongs to them stands here. */
const statuses = new WeakMap<object, number>()

/** Makes a refusal's words something that a status can be kept of: a bare text becomes the list of that text. */
export function keepStatus(words: unknown, status: number): object {
  const complaint = typeof words === 'object' && words !== null ? words : [words]
  statuses.set(complaint, status)
  return complaint
}

/** A GraphQL failure keeps its status under another name. */
function statusOf(failure: unknown): number | undefined {
  if (failure instanceof HttpError) return failure.status
  if (typeof failure !== 'object' || failure === null) return undefined
  const named: unknown = Reflect.get(failure, 'statusCode')
  return typeof named === 'number' ? named : statuses.get(failure)
}

/** Whether a browser could not fetch a part of the app's own code. */
const isLostCode = (failure: unknown) => failure instanceof Error && failure.name === 'AsyncRequireError'

/** Whether the answer took too long. */
export const isTimeOut = (failure: unknown) => failure instanceof HttpError && failure.message === NO_ANSWER

/** Whether the platform could not be asked at all. That says nothing about the session, and passes by itself. */
export const isPlatformAway = (failure: unknown): boolean =>
  isNetworkError(failure) || isTimeOut(failure) || isLostCode(failure) || isGatewayStatus(statusOf(failure))

/** What the platform says while it has too many visitors. It has not looked at the request then. */
const isTurnedAway = (failure: unknown) => statusOf(failure) === 429

/**
 * Whether it will pass by itself. For whoever goes on asking anyway, such as a start; a change that is turned away isn't sent
 * again, and the platform's own words are shown.
 */
export const isPassing = (failure: unknown): boolean => isPlatformAway(failure) || isTurnedAway(failure)

/** For a change that the platform has answered, but not done. */
export class Refusal extends Error {
  override readonly name = 'Refusal'
}

/** For whoever presses something and learns by that that they are signed out. */
export class SessionEnded extends Refusal {
  constructor() {
    super(t('screens.login.mfa.session_expired'))
  }
}

/** A change is the second step of a path, as in "timeoffMutations.createLeave": what fails further down fails after it. */
const DEPTH_OF_CHANGE = 2

interface GraphQLRefusal {
  readonly path?: readonly unknown[]
}

/** What GraphQL answers instead of some of what it was asked for. */
function refusalsOf(failure: object): readonly GraphQLRefusal[] | undefined {
  const errors: unknown = Reflect.get(failure, 'errors')
  return Array.isArray(errors) ? errors : undefined
}

/** Whether the platform gave GraphQL refusals alone, none of them from within what the change has answered. */
const isGraphQLRefusal = (failure: object) =>
  refusalsOf(failure)?.every(({ path }) => (path?.length ?? 0) <= DEPTH_OF_CHANGE) ?? false

/**
 * Whether the platform may have done what it was asked for, although the call has failed: there was no answer, or it
 * broke down over it. A refusal says that nothing has happened. The one place that decides, for REST and GraphQL alike.
 */
export function mayHaveArrived(failure: unknown): boolean {
  const status = statusOf(failure)
  if (status !== undefined && status >= 400) return status >= 500
  if (!(failure instanceof Error)) return false // the platform's own words
  return !(failure instanceof Refusal) && !isGraphQLRefusal(failure)
}

/** Whether nobody knows what the platform would have said to a question. A refusal is an answer. */
export const isLoss = (failure: unknown): boolean => mayHaveArrived(failure) || isTurnedAway(failure)

/**
 * The same for a question by GraphQL, in whatever part of it a refusal lies: who took it for a loss would ask for ever.
 */
export const isUnanswered = (failure: unknown): boolean => isLoss(failure) && !refusalsOf(failure as object)

/** For what a screen does without when the platform refuses it. A question that was only lost fails: it can be asked again. */
export const unlessRefused = <Answer>(question: Promise<Answer>): Promise<Answer | undefined> =>
  question.catch((failure: unknown) => {
    if (isLoss(failure)) throw failure
    return undefined
  })

/** Whether the platform doesn't have the record any more, or never had it. */
export const isGone = (failure: unknown): boolean => [404, 410].includes(statusOf(failure) ?? 0)
