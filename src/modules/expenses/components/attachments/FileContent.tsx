/*
 * Picks the viewer for a file from its kind and the state of its local copy, which the caller
 * obtains and passes in.
 */
import type { Attachment } from '@/data/stores/files'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { ImageViewer } from '@/orlim/organisms/filePreview/ImageViewer'
import { NoPreviewAvailable } from '@/orlim/organisms/filePreview/NoPreviewAvailable'
import { PdfPages } from '@/orlim/organisms/filePreview/PdfPages'
import { Screen } from '@/orlim/templates/screen/Screen'

import type { useLocalCopy } from './useLocalCopy'

interface FileContentProps {
  file: Attachment
  copy: ReturnType<typeof useLocalCopy>
}

/**
 * The order matters: a failure wins even if there is a uri, and both viewers need one. An image or
 * PDF without a uri therefore ends at the last line, as does a file of another type.
 */
function Content({ file, copy: { uri, hasFailed, retry } }: FileContentProps) {
  if (hasFailed) return <LoadFailure onRetry={retry} />
  if (uri && file.isImage) return <ImageViewer uri={uri} />
  if (uri && file.isPdf) return <PdfPages uri={uri} />
  return <NoPreviewAvailable contentType={file.type} />
}

/** What a receipt or another paper looks like, over the room that a screen has for it. */
export const FileContent = (props: FileContentProps) => (
  <Screen withScroll={false} loading={props.copy.loading}>
    <Content {...props} />
  </Screen>
)
