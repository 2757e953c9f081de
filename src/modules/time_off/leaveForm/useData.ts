import { useEffect, useState } from 'react'

import { useDay } from '@/core/hooks'
import { useFollowing } from '@/data/rest'
import { employeeStore } from '@/data/stores/people'
import { LeaveModel, leaveStore } from '@/data/stores/timeoff'

import { useAttachments } from './attachments/useAttachments'

/** A request that was left open overnight begins today, like any new one, unless somebody has chosen its days. */
export function useFreshDays(leave: LeaveModel) {
  const day = useDay()
  useEffect(() => {
    const areUntouched = !leave.hasChanges('start_on') && !leave.hasChanges('finish_on')
    if (leave.isNew && areUntouched) leave.receive({ start_on: day, finish_on: day })
  }, [leave, day])
}

const buildDraft = (leaveId: number | undefined) =>
  new LeaveModel(
    leaveId === undefined
      ? LeaveModel.buildNewLeave(employeeStore().currentId ?? 0)
      : (leaveStore().get(leaveId)?.toJS() ?? { id: leaveId }),
    leaveStore(),
  )

/** The leave as the form edits it, which nobody else sees before it is saved, and its attachments. For an observer. */
export function useData(leaveId: number | undefined) {
  const [leave] = useState(() => buildDraft(leaveId))
  useFreshDays(leave)
  useFollowing(leave, leaveStore().get(leaveId))
  return { leave, ...useAttachments(leaveId) }
}
