import { useCallback, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { DocumentCollection } from '@/data/stores/documents'

/**
 * A paper that a task asks for, as the platform has it now. Read it in an observer. Each screen has a collection of its
 * own, so that nothing fetched for an earlier task counts.
 */
export function useTaskDocument(documentId: number) {
  const [documents] = useState(() => new DocumentCollection())
  const [attempt, setAttempt] = useState(0)
  const refresh = useCallback(
    () => documents.fetch({ data: { ids: [documentId] }, awaitForNetwork: true }),
    [documents, documentId],
  )
  const { loading } = useAsyncData(() => refresh().catch(() => {}), [documentId, attempt])
  return { document: documents.get(documentId), loading, refresh, retry: () => setAttempt(attempt + 1) }
}
