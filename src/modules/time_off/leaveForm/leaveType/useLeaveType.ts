import { useEffect, useState } from 'react'

import { hasSucceeded } from '@/data/http'
import { leaveTypeStore, type LeaveModel, type LeaveTypeModel } from '@/data/stores/timeoff'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * The types that can be asked for on the leave's first day, read anew each time that the form comes into view. A new
 * leave begins with the first of them; one that exists keeps its own, also when nobody can ask for it any more.
 */
export function useLeaveType(leave: LeaveModel, isInView: boolean) {
  const [isFetching, setIsFetching] = useState(true)
  const [offered, setOffered] = useState<readonly unknown[]>()

  const load = useEffectEvent(async () => {
    const employee_id = leave.get('employee_id')
    const data = {
      active: true,
      reference_date: leave.get('start_on')?.slice(0, 10),
      ...(employee_id && { employee_id }),
    }
    // Other leaves have types that are missing here: the store keeps them.
    const answer = await leaveTypeStore().fetch({ data, remove: false })
    if (!hasSucceeded(answer) || !Array.isArray(answer)) return
    const ids = answer.map(({ id }) => id)
    setOffered(ids)
    const isOffered = answer.some(({ id }) => id === leave.get('leave_type_id'))
    if (leave.isNew && !isOffered) leave.set({ leave_type_id: ids[0] ?? null })
  })
  useEffect(() => {
    if (!isInView) return
    void load()
      .catch(() => {})
      .finally(() => setIsFetching(false))
    return () => setIsFetching(true)
  }, [isInView])

  const isOffered = ({ id }: LeaveTypeModel) => !offered || offered.includes(id)
  return { isFetching, leaveTypes: leaveTypeStore().active.filter(isOffered) }
}
