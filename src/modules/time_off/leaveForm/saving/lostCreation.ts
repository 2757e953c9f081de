import { HttpError } from '@/data/http'
import { leaveStore, type LeaveModel } from '@/data/stores/timeoff'

/** Whether the platform may have done what it was asked for, although its answer never came. */
export const isUncertain = (failure: unknown) =>
  failure instanceof HttpError && (failure.status === undefined || failure.status >= 500)

const asked = ['employee_id', 'leave_type_id', 'start_on', 'finish_on'] as const

/** The leave that the platform made of the draft although its answer was lost: it wasn't there before. */
export async function findLostCreation(draft: LeaveModel, knownBefore: ReadonlySet<unknown>) {
  await leaveStore().fetchLeavesForCurrentEmployee()
  return leaveStore().find(
    leave =>
      !knownBefore.has(leave.id) &&
      leave.isPending &&
      asked.every(attribute => leave.get(attribute) === draft.get(attribute)),
  )
}
