import { fetchQuery } from '@/data/graphql'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'
import { RequestApprovalsFlowsDocument } from '@/data/graphql/generated/operations/RequestApprovalsFlows'
import { requireSuccess, sendOnce } from '@/data/http'
import { approvalsStore } from '@/data/stores/approvals'

import type { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'

export type Decision = 'approve' | 'reject'

type Decided = Pick<InboxRequestListItemModel, 'id' | 'resourceIdentifier'>

/**
 * What became of a question whose answer was lost. One that has left the inbox proves no decision by itself: it may have
 * been taken back, and what was asked for with it. Nothing while the question still waits.
 */
async function findDecision({ id, resourceIdentifier }: Decided) {
  const [{ notifications }, { approvals }] = await Promise.all([
    fetchQuery(ListInboxRequestsDocument),
    fetchQuery(RequestApprovalsFlowsDocument, { ids: [resourceIdentifier ?? 0] }),
  ])
  if (notifications?.requests.some(request => request.id === id)) return undefined
  return approvals?.materializedApprovalsFlowsConnection.nodes.length ? 'taken' : 'withdrawn'
}

/**
 * Whether the platform has taken the decision; rejects when it has not. Nobody can tell of a question that is simply gone:
 * it was taken back, or answered since an earlier try, perhaps otherwise and elsewhere.
 */
export async function sendDecision(
  request: Decided,
  decision: Decision,
  reason: string | undefined,
): Promise<boolean> {
  const body = {
    materialized_approval_flow_ids: [String(request.resourceIdentifier ?? '')],
    materialized_step_approver_ids: [request.id.split('_')[1] ?? ''],
    reason,
  }
  let isSent = false
  const outcome = await sendOnce(
    `${decision} ${request.id}`,
    async () => {
      isSent = true
      requireSuccess(await approvalsStore().rpc(`/materialized_approval_flows/bulk_${decision}`, body))
      return 'taken' as const
    },
    () => findDecision(request),
  )
  return isSent && outcome === 'taken'
}
