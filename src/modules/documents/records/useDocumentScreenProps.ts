/*
 * Builds the title and press handler of the add button from the route's folder or space and the
 * person's rights. Pressing it opens the picker, and camera, image and file choices all end in one
 * handler, which passes the file on to the edit screen.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { can, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import type { PickedFile } from '@/orlim/organisms/documentPicker/types'
import { useDocumentPicker } from '@/orlim/organisms/documentPicker/useDocumentPicker'

/** The button of a shelf or folder that adds a document to it; for whoever may not add any, there is none. */
export function useDocumentScreenProps() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const params = useScreenParams(ROUTES.documentsInFolderScreen, ROUTES.documentsInSpace)

  // Only the first file is taken, however many the picker hands over; an empty selection leads
  // nowhere.
  const onSelectFiles = ([file]: PickedFile[]) => {
    if (!file) return
    navigation.navigate(ROUTES.documentEdit, {
      fileUri: file.uri,
      fileName: file.name,
      fileSize: file.size,
      folderId: 'folderId' in params ? params.folderId : null,
      space: params.space,
    })
  }
  const { onPickDocument } = useDocumentPicker({
    cameraPicker: {
      isOnePage: true,
      selectorCopy: t('screens.timeoff_leave_form.document.options.take_picture'),
      permissionCopy: t('screens.timeoff_leave_form.document.permissions.camera'),
      onSelectFiles,
    },
    imagePicker: {
      selectorCopy: t('screens.timeoff_leave_form.document.options.select_picture'),
      onSelectFiles,
    },
    filePicker: {
      selectorCopy: t('screens.timeoff_leave_form.document.options.select_document'),
      onSelectFiles,
    },
    cancelCopy: t('common.cancel'),
    originalBarStyle: 'dark-content',
  })

  // Asked only after the hooks above have run: React needs the same hooks in the same order on
  // each render, even when the right changes in between.
  if (!can(Verbs.editDocuments, employeeStore().current)) return {}
  return { ctaTitle: t('screens.documents.add_document_cta'), onPressCTA: onPickDocument }
}
