import { sendInTime } from '@/core/hooks'
import { isEndedSession } from '@/data/http'
import { approvalsStore } from '@/data/stores/approvals'

import type { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'

export type Decision = 'approve' | 'reject'

type Decided = Pick<InboxRequestListItemModel, 'id' | 'resourceIdentifier'>

/** Rejects unless the platform has taken the decision. */
export async function sendDecision(
  { id, resourceIdentifier }: Decided,
  decision: Decision,
  reason: string | undefined,
) {
  const body = {
    materialized_approval_flow_ids: [String(resourceIdentifier ?? '')],
    materialized_step_approver_ids: [id.split('_')[1] ?? ''],
    reason,
  }
  const path = `/materialized_approval_flows/bulk_${decision}`
  const answer = await sendInTime(signal => approvalsStore().rpc(path, body, { signal }))
  if (isEndedSession(answer)) throw new Error('The decision was not taken')
}
