import { fetchQuery } from '@/data/graphql'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'
import { requireSuccess, sendOnce } from '@/data/http'
import { approvalsStore } from '@/data/stores/approvals'

import type { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'

export type Decision = 'approve' | 'reject'

type Decided = Pick<InboxRequestListItemModel, 'id' | 'resourceIdentifier'>

/** A question that has left the inbox is settled, and nobody can tell how: perhaps by others, or it was taken back. */
async function findSettled({ id }: Decided) {
  const { notifications } = await fetchQuery(ListInboxRequestsDocument)
  return notifications?.requests.every(request => request.id !== id) ? ('settled' as const) : undefined
}

/** Whether the platform says that it has taken the decision; rejects when it refuses, or the question still waits. */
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
  const outcome = await sendOnce(
    `${decision} ${request.id}`,
    async () => {
      requireSuccess(await approvalsStore().rpc(`/materialized_approval_flows/bulk_${decision}`, body))
      return 'taken' as const
    },
    () => findSettled(request),
  )
  return outcome === 'taken'
}
