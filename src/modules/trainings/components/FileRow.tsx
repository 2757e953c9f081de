import { PreviewFileType, ROUTES, useStackNavigation } from '@/core/navigation'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { ListRow } from '@/orlim/molecules/ListRow'

import type { TrainingFile } from '../records/files'

/** What the platform says of a file, which is all that is known before it is opened. */
export const fileContentType = ({ contentType }: Pick<TrainingFile, 'contentType'>) => ({
  isImage: () => contentType?.startsWith('image') ?? false,
  isPdf: () => contentType === 'application/pdf',
  isVideo: () => contentType?.startsWith('video') ?? false,
})

function getLook(file: TrainingFile): { icon: GlyphName; type?: PreviewFileType } {
  const { isImage, isPdf, isVideo } = fileContentType(file)
  if (isImage()) return { icon: 'image', type: PreviewFileType.image }
  if (isVideo()) return { icon: 'video', type: PreviewFileType.video }
  return { icon: 'file', type: isPdf() ? PreviewFileType.pdf : undefined }
}

interface FileRowProps {
  file: TrainingFile
  /** Called just before the file opens. */
  onOpen?: () => void
  onClose?: () => void
}

/** A file to open, of a course, a session or a certificate. */
export function FileRow({ file, onOpen, onClose }: FileRowProps) {
  const navigation = useStackNavigation()
  const { icon, type } = getLook(file)
  const filename = file.filename ?? ''
  const handlePress = () => {
    onOpen?.()
    navigation.navigate(ROUTES.previewModal, { uriToDownload: file.url ?? '', filename, type, onClose })
  }
  return <ListRow icon={icon} title={file.title ?? filename} hasArrow onPress={handlePress} />
}
