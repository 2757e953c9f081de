/*
 * Shows the row that adds an attachment and opens a picker with camera, gallery and file choices.
 * Whatever the source, at most one file per pick is handed to the parent, which does the storing.
 */
import { useTranslation } from '@/core/i18n'
import { useDocumentPicker } from '@/orlim/organisms/documentPicker/useDocumentPicker'
import { ListRow } from '@/orlim/molecules/ListRow'
import type { FileRecord } from '@/platform/files'

/**
 * Pictures from the camera and from the gallery both go to onAddPhoto, where DocumentForm gives
 * them a new name; files go to onAddFile and keep theirs.
 */
interface AddDocumentProps {
  onAddFile: (file: FileRecord) => void
  onAddPhoto: (photo: FileRecord) => void
}

export function AddDocument({ onAddFile, onAddPhoto }: AddDocumentProps) {
  const { t } = useTranslation()
  // Turns a handler for one file into one for the picker's list. Of three files only the first is
  // passed on, and an empty list calls nothing.
  const takeFirst =
    (add: (file: FileRecord) => void) =>
    ([file]: readonly FileRecord[]) => {
      if (file) add(file)
    }
  const { onPickDocument } = useDocumentPicker({
    cameraPicker: {
      isOnePage: true,
      selectorCopy: t('screens.timeoff_leave_form.document.options.take_picture'),
      permissionCopy: t('screens.timeoff_leave_form.document.permissions.camera'),
      onSelectFiles: takeFirst(onAddPhoto),
    },
    imagePicker: {
      selectorCopy: t('screens.timeoff_leave_form.document.options.select_picture'),
      onSelectFiles: takeFirst(onAddPhoto),
    },
    filePicker: {
      selectorCopy: t('screens.timeoff_leave_form.document.options.select_document'),
      onSelectFiles: takeFirst(onAddFile),
    },
    cancelCopy: t('common.cancel'),
    originalBarStyle: 'dark-content',
  })
  return <ListRow icon="plus" title={t('screens.timeoff_leave_form.document.add')} onPress={onPickDocument} />
}
