import { useCallback, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { DocumentCollection } from '@/data/stores/documents'

/**
 * A paper that a task asks for, as the platform has it now. Read it in an observer. Each screen has a collection of its
 * own, so that nothing fetched for an earlier task counts.
 */
export function useTaskDocument(documentId: number) {
  const [documents] = useState(() => new DocumentCollection())
  const refresh = useCallback(
    async () => requireSuccess(await documents.fetch({ data: { ids: [documentId] }, awaitForNetwork: true })),
    [documents, documentId],
  )
  const { loading, retry } = useAsyncData(refresh, [documentId])
  return { document: documents.get(documentId), loading, refresh, retry }
}
