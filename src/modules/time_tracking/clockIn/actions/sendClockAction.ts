import { DateTime } from 'luxon'

import { log } from '@/core/analytics'
import { TTErrorLogger } from '@/core/logging'
import { getClockInSource } from '@/data/availability'
import { HttpError } from '@/data/http'
import { isClockActionDone, shiftStore } from '@/data/stores/attendance'

import type { ClockAction, Prerequisite } from './clockActions'

/** Somebody stands at a door. After this long the line has gone, and they had better hear of it. */
const LONGEST_WAIT = 20_000

/** Tells the platform what the person does, at the time that their phone shows. Rejects when that fails. */
export async function performClockAction(action: ClockAction, data: Prerequisite['data']): Promise<unknown> {
  const body = { now: DateTime.now().toISO(), source: getClockInSource(), ...data }
  const request = new AbortController()
  const timer = setTimeout(() => request.abort(), LONGEST_WAIT)
  try {
    const answer = await shiftStore().rpc(action, body, { signal: request.signal })
    if (request.signal.aborted) throw new Error('No answer in time')
    return answer
  } finally {
    clearTimeout(timer)
  }
}

/** Of an answer, only whether there is one and which shift it is about may be told. */
const describeAnswer = (answer: unknown) =>
  typeof answer === 'object' && answer !== null
    ? { id: Reflect.get(answer, 'id'), isEmpty: Object.keys(answer).length === 0 }
    : { isEmpty: !answer }

/** Refusals come as the platform's own list of reasons, which may name people; failures have a short message. */
const describeFailure = (failure: unknown) => ({
  message: failure instanceof Error ? failure.message : 'Refused',
  ...(failure instanceof HttpError && { status: failure.status }),
})

/** Sends an action and tells whether the platform has recorded it. Never rejects. */
export async function onCompleteClockAction(
  action: ClockAction,
  { type, available, errorType, data }: Prerequisite,
): Promise<boolean> {
  const prerequisite = { type, available, errorType }
  log('Clock - Before action ', { action })
  try {
    const answer = await performClockAction(action, data)
    const response = describeAnswer(answer)
    log('Clock - Response', { action, response })
    const isDone = isClockActionDone(answer)
    if (!isDone) {
      const hint = JSON.stringify({ ...prerequisite, response })
      TTErrorLogger.trackMessage('The platform did not record a clock action', { type: action, hint })
    }
    return isDone
  } catch (failure) {
    log('Clock - Error', { action, error: describeFailure(failure), ...prerequisite })
    return false
  } finally {
    log('Clock - After Action', { action })
  }
}
