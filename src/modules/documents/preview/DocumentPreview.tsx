import { useCallback, useEffect, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useAsyncData } from '@/core/hooks'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { DocumentCollection, type DocumentModel } from '@/data/stores/documents'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import Preview from './Preview'

/**
 * Has a collection of its own, for as long as it is open: another preview below keeps its document, and the next
 * person finds none. What was moved to the bin stays in view until the screen has closed.
 */
function OpenDocument({ documentId }: { documentId: number }) {
  const [documents] = useState(() => new DocumentCollection())
  const [document, setDocument] = useState<DocumentModel>()
  const [attempt, setAttempt] = useState(0)

  const fetchDocument = useCallback(async () => {
    await documents.fetch({ data: { ids: [documentId] }, awaitForNetwork: true })
    setDocument(shown => documents.get(documentId) ?? shown)
  }, [documents, documentId])
  const { loading } = useAsyncData(() => fetchDocument().catch(() => {}), [attempt])

  return (
    <Screen withScroll={false} loading={loading && !document}>
      {document ? (
        <Preview document={document} onRefresh={fetchDocument} goBackOnSubmit />
      ) : (
        <LoadFailure onRetry={() => setAttempt(attempt + 1)} />
      )}
    </Screen>
  )
}

/** One paper, as the platform has it now. */
export default function DocumentPreview() {
  const { documentId, documentName } = useScreenParams(ROUTES.documentPreview)
  useEffect(() => void log(logEvents.document.preview), [])
  return (
    <ScreenProvider title={documentName}>
      <OpenDocument key={documentId} documentId={documentId} />
    </ScreenProvider>
  )
}
