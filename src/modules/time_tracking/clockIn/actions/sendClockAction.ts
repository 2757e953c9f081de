import { DateTime } from 'luxon'

import { log } from '@/core/analytics'
import { sendInTime } from '@/core/hooks'
import { TTErrorLogger } from '@/core/logging'
import { getClockInSource } from '@/data/availability'
import { HttpError } from '@/data/http'
import { isClockActionDone, shiftStore } from '@/data/stores/attendance'

import type { ClockAction, Prerequisite } from './clockActions'

/** Tells the platform what the person does, at the time that their phone shows. Rejects when that fails. */
export async function performClockAction(action: ClockAction, data: Prerequisite['data']): Promise<unknown> {
  const body = { now: DateTime.now().toISO(), source: getClockInSource(), ...data }
  // Somebody stands at a door. When the line has gone, they had better hear of it.
  return sendInTime(signal => shiftStore().rpc(action, body, { signal }))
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
