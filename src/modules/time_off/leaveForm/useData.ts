import { useDraft } from '@/data/rest'
import { employeeStore } from '@/data/stores/people'
import { LeaveModel, leaveStore } from '@/data/stores/timeoff'

import { useAttachments } from './attachments/useAttachments'

/** The leave as the form edits it, which nobody else sees before it is saved, and its attachments. */
export function useData(leaveId: number | undefined) {
  const leave = useDraft(
    'leave',
    () =>
      new LeaveModel(
        leaveId === undefined
          ? LeaveModel.buildNewLeave(employeeStore().currentId ?? 0)
          : (leaveStore().get(leaveId)?.toJS() ?? { id: leaveId }),
      ),
  )
  return { leave, ...useAttachments(leaveId) }
}
