import { useEffect, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { DocumentCollection } from '@/data/stores/documents'

import { uploaded } from './uploadAttachments'

/** What is attached to a leave, with what has been picked for it and goes up when it is saved. */
export function useAttachments(leaveId: number | undefined) {
  const [documents] = useState(() => new DocumentCollection())

  // It gives true, as `loading` stays false on a retry only if there was an answer: nobody's form may vanish meanwhile.
  const { loading, hasFailed, retry } = useAsyncData(async () => {
    if (leaveId === undefined) return true
    const data = { leave_id: leaveId }
    return !!requireSuccess(await documents.fetch({ data, remove: false, awaitForNetwork: true }))
  }, [documents, leaveId])

  // Whoever opens the leave again while a file goes up would miss it, and add it a second time.
  useEffect(
    () =>
      uploaded.addListener(document => {
        if (document.get('leave_id') === leaveId) documents.add(document.toJS())
      }),
    [documents, leaveId],
  )

  return {
    documents,
    isFetching: loading && leaveId !== undefined,
    onRetryDocuments: hasFailed ? retry : undefined,
  }
}
