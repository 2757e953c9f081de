import { isImage, isPdf } from '@/core/files'
import { ImageViewer } from '@/orlim/organisms/filePreview/ImageViewer'
import { NoPreviewAvailable } from '@/orlim/organisms/filePreview/NoPreviewAvailable'
import { PdfPages } from '@/orlim/organisms/filePreview/PdfPages'

interface FileContentProps {
  uri?: string | null
  contentType?: string | null
}

/** What a receipt or another paper looks like, over the room that a screen has for it. */
export function FileContent({ uri, contentType }: FileContentProps) {
  if (uri && isImage(contentType)) return <ImageViewer uri={uri} />
  if (uri && isPdf(contentType)) return <PdfPages uri={uri} />
  return <NoPreviewAvailable contentType={contentType} />
}
