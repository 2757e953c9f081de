import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import {
  RequestApprovalsFlowsDocument,
  type RequestApprovalsFlowsQueryVariables,
} from '@/data/graphql/generated/operations/RequestApprovalsFlows'

/** Who has to agree to a request, step by step, and what the request says about itself. */
export function useApprovalsFlow(variables: RequestApprovalsFlowsQueryVariables) {
  const { data, loading, hasFailed, isLost, retry } = useAnswer(RequestApprovalsFlowsDocument, { variables })
  const approvals = data?.approvals
  return useMemo(() => {
    const flows = approvals?.materializedApprovalsFlowsConnection.nodes ?? []
    return {
      /** The access of each step's first approver; a step without one counts all the same. */
      approvers: (flows[0]?.steps ?? []).map(({ stepApprovers }) => stepApprovers[0]?.access?.id),
      approvalBlocks: flows.map(({ emailDetailBlocks }) => emailDetailBlocks),
      loading,
      hasFailed,
      isLost,
      retry,
    }
  }, [approvals, loading, hasFailed, isLost, retry])
}
