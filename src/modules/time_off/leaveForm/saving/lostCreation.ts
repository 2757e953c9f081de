import { inTime } from '@/core/hooks'
import { createSingleton } from '@/core/state'
import { HttpError } from '@/data/http'
import { leaveStore, type LeaveModel } from '@/data/stores/timeoff'

/** The leaves that were there when a new one was sent and no answer came. */
class LostCreation {
  knownBefore?: ReadonlySet<unknown> = undefined

  reset() {
    this.knownBefore = undefined
  }
}

/** Outlives the form: a lost line takes that away, and brings it back with what was written. */
const lostCreation = createSingleton(LostCreation, { emptiedAtLogout: true })

/** Whether the platform may have done what it was asked for, although its answer never came. */
const isUncertain = (failure: unknown) =>
  failure instanceof HttpError
    ? failure.status === undefined || failure.status >= 500
    : failure instanceof Error // nobody waited for it any longer

const asked = ['employee_id', 'leave_type_id', 'start_on', 'finish_on'] as const

const isSameRequest = (leave: LeaveModel, draft: LeaveModel) =>
  asked.every(attribute => leave.get(attribute) === draft.get(attribute)) &&
  (!leave.isHourly || leave.get('start_time') === draft.get('start_time'))

/**
 * Asks the platform for a new leave, and for no second one where the answer to the first was lost: that one is found
 * among the leaves, and changed into what is asked for now.
 */
export async function createOnce<Answer>(draft: LeaveModel, save: () => Promise<Answer>): Promise<Answer> {
  const lost = lostCreation()
  const known = new Set(leaveStore().models.map(({ id }) => id))
  const { knownBefore } = lost
  if (knownBefore) {
    await inTime(leaveStore().fetchLeavesForCurrentEmployee())
    const created = leaveStore().find(
      leave => !knownBefore.has(leave.id) && leave.isPending && isSameRequest(leave, draft),
    )
    if (created) draft.set({ id: created.id })
  }
  try {
    const answer = await save()
    lost.reset()
    return answer
  } catch (failure) {
    if (isUncertain(failure)) lost.knownBefore ??= known
    throw failure
  }
}
