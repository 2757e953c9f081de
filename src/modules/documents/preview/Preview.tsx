/*
 * Shows one document's file and keeps it up to date while the person signs it or fills it in. The
 * document's pending flags, the person's own signature and the log of file updates decide whether
 * useAwaitedChange keeps asking. The same three flags form the state string for useLocalCopy,
 * which downloads the file again when that string changes. The local uri then selects the viewer
 * and feeds the share action, while the trash modal is opened from the tabs through a flag kept
 * here.
 */
import { useIsFocused, useRoute } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useRef, useState } from 'react'

import { getMimetypeByName } from '@/core/files'
import { ROUTES, useLeaveScreen, useScreenTabs, useStackNavigation } from '@/core/navigation'
import { useCurrentAccessId } from '@/data/context'
import { hasFeature } from '@/data/rights'
import type { DocumentModel } from '@/data/stores/documents'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { ImageViewer } from '@/orlim/organisms/filePreview/ImageViewer'
import { NoPreviewAvailable } from '@/orlim/organisms/filePreview/NoPreviewAvailable'
import { share } from '@/platform/share'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { MoveToTrashBinModal } from '../components/MoveToTrashBinModal'
import { DocumentsLogType, isSignedCopyMissing, useGetDocumentLogs } from '../records/documentLogs'
import { useGetEsignatureSignatures } from '../records/esignatures'
import { useDocumentMoveToTrashBin } from '../records/useDocumentMoveToTrashBin'
import { useEditableDocument } from '../records/useEditableDocument'
import { createCustomTabs } from './createCustomTabs'
import { PdfViewer } from './PdfViewer'
import { useAwaitedChange } from './useAwaitedChange'
import { useLocalCopy } from './useLocalCopy'

export interface PreviewProps {
  document: DocumentModel
  /** Keeps the document's actions away from the bottom edge. */
  noTabs?: boolean
  /** Fetches the document anew. */
  onRefresh?: () => Promise<unknown>
  /** Signing and filling in lead back here, instead of to all documents. */
  goBackOnSubmit?: boolean
}

/** Hands a file of the device to the system's share sheet. Fails where there is none. */
async function shareFile(uri: string): Promise<void> {
  if (!(await share.isAvailable())) throw new Error('Sharing is not available')
  await share.shareFile(uri, getMimetypeByName(uri) ?? undefined)
}

/** A document to read, to sign and to fill in. */
const Preview = observer(function Preview({
  document,
  noTabs = false,
  onRefresh,
  goBackOnSubmit = false,
}: PreviewProps) {
  const documentId = Number(document.id)
  const navigation = useStackNavigation()
  const { params } = useRoute()
  const isFocused = useIsFocused()
  const leaveScreen = useLeaveScreen()
  const [isTrashOpen, setIsTrashOpen] = useState(false)

  const accessId = useCurrentAccessId()
  const { esignatures, refresh } = useGetEsignatureSignatures(documentId)
  // Undefined until the signatures have come, and for somebody who is not asked to sign; no copy
  // counts as missing then.
  const esignature = esignatures?.find(({ signerId }) => signerId === accessId)
  const logs = useGetDocumentLogs(documentId, DocumentsLogType.fileUpdated)
  // Loading is checked first: a signed document with a log that has not come yet would look the
  // same as one whose copy is missing.
  const isCopyMissing =
    hasFeature('esignature') && !logs.loading && isSignedCopyMissing(esignature, logs.documentLogs ?? [])

  const { pendingToSign, pendingToFill } = document
  useAwaitedChange({
    document,
    isAwaited: pendingToSign || pendingToFill || isCopyMissing,
    // The log is asked for again only while a copy is missing; otherwise the false in its place
    // passes through Promise.all as it is.
    refreshSignatures: () => Promise.all([refresh(), isCopyMissing && logs.refetch()]),
    onRefresh,
  })
  // The last look at the signatures may be older than what the document says by now.
  const wasPendingToSign = useRef(pendingToSign)
  // Only the step from pending to not pending asks for the signatures again, so the ref must be
  // updated after the comparison.
  const followDocument = useEffectEvent(() => {
    if (wasPendingToSign.current && !pendingToSign) void refresh()
    wasPendingToSign.current = pendingToSign
  })
  // The first run finds the ref equal to the flag and asks for nothing.
  useEffect(() => followDocument(), [pendingToSign])

  // A string compares by value in the effect of useLocalCopy, where a new object would start a
  // download at each render. When a signature turns pendingToSign to false and isCopyMissing to
  // true, the file is fetched, and once more when the log names the signature.
  const state = JSON.stringify({ pendingToSign, pendingToFill, isCopyMissing })
  const { uri, isLoading, retry } = useLocalCopy({ document, state, isFocused, onRefresh })

  const { onDeleteDocument, isMoving } = useDocumentMoveToTrashBin(document, leaveScreen)
  const isEditable = useEditableDocument(document)
  const tabs = useMemo(
    () =>
      createCustomTabs({
        // The documentId comes last so that it wins over one in the route's params.
        onEdit: () => navigation.navigate(ROUTES.documentEdit, { ...params, documentId }),
        onShare: () => void (uri && shareFile(uri).catch(() => {})),
        onDelete: isEditable ? () => setIsTrashOpen(true) : undefined,
      }),
    [navigation, params, documentId, uri, isEditable],
  )
  // After a failed download isLoading is false, so the tabs appear even without a uri, and sharing
  // then does nothing.
  useScreenTabs(isLoading || noTabs ? undefined : tabs)

  const renderFile = () => {
    if (isLoading) return <Loader />
    // Loading has ended without a copy, so the download has failed. An older copy that is still
    // there is shown in spite of a later failure.
    if (!uri) return <LoadFailure onRetry={retry} />
    if (document.isImage) return <ImageViewer uri={uri} />
    if (!document.isPdf) return <NoPreviewAvailable contentType={document.get('content_type')} />
    return (
      <PdfViewer
        uri={uri}
        documentId={documentId}
        esignature={esignature}
        urlToFill={document.urlToFill}
        documentLogs={logs.documentLogs}
        goBackOnSubmit={goBackOnSubmit}
      />
    )
  }
  return (
    <>
      {renderFile()}
      <MoveToTrashBinModal
        filename={document.sanitizedFilename}
        visible={isTrashOpen}
        onClose={() => setIsTrashOpen(false)}
        onConfirm={() => void onDeleteDocument()}
        isMoving={isMoving}
        signaturesAlert={pendingToSign}
      />
    </>
  )
})

export default Preview
