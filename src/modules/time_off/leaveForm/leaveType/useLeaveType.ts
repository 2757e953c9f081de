import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { leaveTypeStore, type LeaveModel, type LeaveTypeModel } from '@/data/stores/timeoff'

/**
 * The types that can be asked for on the leave's first day, read anew each time that the form comes into view. A new
 * leave begins with the first of them; one that exists keeps its own, also when nobody can ask for it any more.
 */
export function useLeaveType(leave: LeaveModel, isInView: boolean) {
  const load = async () => {
    if (!isInView) return undefined
    const employee_id = leave.get('employee_id')
    const data = {
      active: true,
      reference_date: leave.get('start_on')?.slice(0, 10),
      ...(employee_id && { employee_id }),
    }
    const chooseAmong = (ids: readonly (number | undefined)[]) => {
      if (!leave.isNew || ids.includes(leave.get('leave_type_id') ?? undefined)) return
      leave.setType(ids[0] ?? null)
    }
    try {
      // Other leaves have types that are missing here: the store keeps them.
      const answer = requireSuccess(await leaveTypeStore().fetch({ data, remove: false }))
      const ids = [answer].flat().map(({ id }) => id)
      chooseAmong(ids)
      return ids
    } catch (failure) {
      chooseAmong(leaveTypeStore().active.map(({ id }) => id)) // the list's will do, if there are any
      throw failure
    }
  }
  const { data: offered, loading, hasFailed, retry } = useAsyncData(load, [isInView])

  const isOffered = ({ id }: LeaveTypeModel) => !offered || offered.includes(id)
  const leaveTypes = leaveTypeStore().active.filter(isOffered)
  return {
    isFetching: loading,
    leaveTypes,
    /** Without any type, nothing can be asked for. */
    onRetryTypes: hasFailed && leaveTypes.length === 0 ? retry : undefined,
  }
}
