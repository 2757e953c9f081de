import { LONGEST_WAIT } from '@/core/hooks'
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
  const patience = new AbortController()
  const timer = setTimeout(() => patience.abort(), LONGEST_WAIT)
  try {
    const answer = await approvalsStore().rpc(`/materialized_approval_flows/bulk_${decision}`, body, {
      signal: patience.signal,
    })
    if (isEndedSession(answer) || patience.signal.aborted) throw new Error('The decision was not taken')
  } finally {
    clearTimeout(timer)
  }
}
