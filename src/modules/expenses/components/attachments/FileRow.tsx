import { type Attachment, FileStatus } from '@/data/stores/files'
import { ListRow } from '@/orlim/molecules/ListRow'

import { ImagePreview } from './ImagePreview'
import { StatusTag } from './StatusTag'

interface FileRowProps {
  /** Missing while the platform still makes it, out of the pages that it signs. */
  file?: Attachment
  status?: FileStatus
  /** Opens the file, once there is one. */
  onPress?: () => void
}

/** A receipt or another paper of an expense. */
export function FileRow({ file, status = FileStatus.READY, onPress }: FileRowProps) {
  const isProcessing = status === FileStatus.PROCESSING
  const canOpen = !!file && !isProcessing && status !== FileStatus.UPLOADING
  return (
    <ListRow
      leading={file || isProcessing ? <ImagePreview file={file} /> : undefined}
      title={file?.name ?? (isProcessing ? 'signed_invoice.pdf' : '')}
      below={<StatusTag status={status} />}
      hasArrow={canOpen && !!onPress}
      onPress={canOpen ? onPress : undefined}
    />
  )
}
