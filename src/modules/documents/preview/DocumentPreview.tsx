import { useEffect, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { requireSuccess } from '@/data/http'
import { DocumentCollection } from '@/data/stores/documents'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useEffectEvent } from '@/platform/useEffectEvent'

import Preview from './Preview'

/**
 * Has a collection of its own, for as long as it is open: another preview below keeps its document, and the next
 * person finds none. What was moved to the bin stays in view until the screen has closed.
 */
function OpenDocument({ documentId }: { documentId: number }) {
  const { t } = useTranslation()
  const showToast = useToast()
  const leaveScreen = useLeaveScreen()
  const [documents] = useState(() => new DocumentCollection())
  const fetchDocument = async () => {
    const data = { ids: [documentId] }
    requireSuccess(await documents.fetch({ data, remove: false, awaitForNetwork: true }))
    return documents.get(documentId)
  }
  const { data: document, loading, hasFailed, retry } = useAsyncData(fetchDocument, [documentId])

  // The platform has answered, and has no such document any more: to try again would bring nothing.
  const isWithdrawn = !document && !loading && !hasFailed
  const leave = useEffectEvent(() => {
    showToast(t('common.error'), 'error')
    leaveScreen()
  })
  useEffect(() => {
    if (isWithdrawn) leave()
  }, [isWithdrawn])

  return (
    <Screen withScroll={false} loading={loading || isWithdrawn}>
      {document ? (
        <Preview document={document} onRefresh={fetchDocument} goBackOnSubmit />
      ) : (
        <LoadFailure onRetry={retry} />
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
