import { useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { DocumentCollection } from '@/data/stores/documents'

/** What is attached to a leave, with what has been picked for it and goes up when it is saved. */
export function useAttachments(leaveId: number | undefined) {
  const [documents] = useState(() => new DocumentCollection())

  const { loading, hasFailed, retry } = useAsyncData(async () => {
    if (leaveId === undefined) return
    const data = { leave_id: leaveId }
    requireSuccess(await documents.fetch({ data, remove: false, awaitForNetwork: true }))
  }, [documents, leaveId])

  return {
    documents,
    isFetching: loading && leaveId !== undefined,
    onRetryDocuments: hasFailed ? retry : undefined,
  }
}
