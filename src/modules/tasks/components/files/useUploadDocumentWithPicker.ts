/*
 * Offers camera, pictures and files as sources, and turns what was chosen into one upload for the
 * task. The three sources share onSelectFiles, which wraps the picks and passes done and
 * shouldResolveTask on unchanged.
 */
import { useTranslation } from '@/core/i18n'
import { DocumentFile } from '@/data/stores/files'
import type { PickedFile } from '@/orlim/organisms/documentPicker/types'
import { useDocumentPicker } from '@/orlim/organisms/documentPicker/useDocumentPicker'

import { useBulkUploadTaskDocuments } from '../../records'

/** Lets somebody choose files, and sends them with a task. */
export function useUploadDocumentWithPicker(taskId: number, done: boolean, shouldResolveTask: boolean) {
  const { t } = useTranslation()
  const { uploadDocuments, loading } = useBulkUploadTaskDocuments()

  const onSelectFiles = (files: PickedFile[]) => {
    // An empty choice ends here. Otherwise an upload without files would be asked for, possibly
    // along with the wish to resolve the task.
    if (files.length === 0) return
    const filesToAdd = files.map(({ uri, name, type, size }) => new DocumentFile(uri, name, type, size))
    // Not awaited, so the picker isn't held up; callers follow the upload through loading.
    void uploadDocuments({ taskId, filesToAdd, done, shouldResolveTask })
  }
  const { onPickDocument } = useDocumentPicker({
    cameraPicker: {
      selectorCopy: t('screens.tasks.types.upload_document.options.take_picture'),
      permissionCopy: t('screens.tasks.types.upload_document.permissions.camera'),
      onSelectFiles,
    },
    imagePicker: {
      selectorCopy: t('screens.tasks.types.upload_document.options.select_picture'),
      onSelectFiles,
    },
    filePicker: {
      selectorCopy: t('screens.tasks.types.upload_document.options.select_document'),
      onSelectFiles,
    },
    cancelCopy: t('common.cancel'),
    originalBarStyle: 'dark-content',
  })
  return { onPickDocument, loading }
}
