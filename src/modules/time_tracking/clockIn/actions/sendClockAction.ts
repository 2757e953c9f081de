import { DateTime } from 'luxon'

import { log } from '@/core/analytics'
import { updateTimeZone } from '@/core/dates'
import { TTErrorLogger } from '@/core/logging'
import { getClockInSource } from '@/data/availability'
import { createOnce, HttpError, LateArrival } from '@/data/http'
import {
  expectShift,
  fetchOpenShift,
  isRecorded,
  type OpenShiftModel,
  readBegunShift,
  shiftStore,
} from '@/data/stores/attendance'

import { Actions, type ClockAction, type Prerequisite } from './clockActions'

type OpenShift = OpenShiftModel | undefined

/** After these, nothing runs. */
const ENDINGS: ClockAction[] = [Actions.clockOut, Actions.forgotClockOut]

/** The platform's answer to an action. An empty one is '', as undefined would mean that the action has not arrived. */
type Written = NonNullable<unknown>

/**
 * What an action has left behind whose answer was lost: something else runs than before, and of the right kind. After an
 * ending, that can only be a shift that was forgotten on an earlier day: a break that has begun at the desk since, say, would
 * have ended as well.
 */
async function findTrace(action: ClockAction, before: OpenShift): Promise<Written | undefined> {
  const running = await fetchOpenShift()
  if (running?.id === before?.id) return undefined
  if (ENDINGS.includes(action)) return running && before && running.clockIn >= before.clockIn ? undefined : ''
  return running?.workable === (action !== Actions.breakStart) ? running.toJS() : undefined
}

/** The parts of a request that people choose. Their position isn't one: it may differ when they press once more. */
const CHOICES = [
  'time_settings_break_configuration_id',
  'location_type',
  'workplace_id',
  'project_worker_id',
  'subproject_id',
]

/**
 * The time now. A clock-in takes the phone's time zone, and what follows stays in that: whoever begins to work at nine in
 * Madrid and ends in New York would otherwise end by the clock of New York.
 */
function readClock(action: ClockAction, before: OpenShift): DateTime {
  updateTimeZone()
  const now = DateTime.now()
  return before && action !== Actions.clockIn ? now.setZone(before.zone) : now
}

/** Tells the platform what the person does now. Rejects when that fails. */
function performClockAction(action: ClockAction, data: Prerequisite['data'], before: OpenShift) {
  const now = readClock(action, before)
  if (!ENDINGS.includes(action)) expectShift(now)
  const body = { now: now.toISO(), source: getClockInSource(), ...data }
  const choices = CHOICES.map(name => data?.[name])
  const create = async (): Promise<Written> => (await shiftStore().rpc(action, body)) ?? ''
  const find = () => findTrace(action, before)
  return createOnce(`${action} after shift ${before?.id}`, choices, { create, find })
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

export interface ClockOutcome {
  /** Whether the platform has recorded the action. */
  isDone: boolean
  /** What runs since then: a shift, a break or, by null, nothing. Unknown where the answer doesn't tell. */
  running?: OpenShiftModel | null
  /** For people to read, where there is more to say than that it has failed. */
  complaint?: string
}

/** Sends an action and tells what became of it. Never rejects. */
export async function onCompleteClockAction(
  action: ClockAction,
  { type, available, errorType, data }: Prerequisite,
  openShift: OpenShift,
): Promise<ClockOutcome> {
  const prerequisite = { type, available, errorType }
  log('Clock - Before action ', { action })
  try {
    const answer = await performClockAction(action, data, openShift)
    const response = describeAnswer(answer)
    log('Clock - Response', { action, response })
    const isDone = isRecorded(answer)
    if (!isDone) {
      const hint = JSON.stringify({ ...prerequisite, response })
      TTErrorLogger.trackMessage('The platform did not record a clock action', { type: action, hint })
    }
    // Only the platform knows when a forgotten shift has ended: then the widget asks before it shows anything new.
    return { isDone, running: action === Actions.clockOut ? null : readBegunShift(answer) }
  } catch (failure) {
    log('Clock - Error', { action, error: describeFailure(failure), ...prerequisite })
    return { isDone: false, complaint: failure instanceof LateArrival ? failure.message : undefined }
  } finally {
    log('Clock - After Action', { action })
  }
}
