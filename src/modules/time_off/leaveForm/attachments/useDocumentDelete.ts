/*
 * Provides the delete action of an attachment row: handleDelete opens an action sheet, and
 * confirming there runs the removal with isBusy set meanwhile.
 */
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import type { DocumentModel } from '@/data/stores/documents'
import { useActionSheet } from '@/orlim/organisms/ActionSheetProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

/** Takes an attachment off its list after a question; an uploaded one only once the platform has put it away. */
export function useDocumentDelete(document: DocumentModel, onDeleted?: () => void) {
  const { t } = useTranslation()
  const showActionSheet = useActionSheet()
  const tellFailure = useFailureToast()
  const { isBusy, run } = useSingleRun()

  const remove = async () => {
    // Withdraws the failure message of an earlier attempt before trying again.
    tellFailure.takeBack()
    try {
      // A picked file exists only in the collection, so taking it out is enough. For an uploaded
      // one the await matters: a refusal lands in the catch, and onDeleted is not called.
      if (document.isNew) document.collection?.remove(document)
      else await document.moveToTrashbin()
      onDeleted?.()
    } catch {
      tellFailure()
    }
  }
  // A file not yet uploaded gets no confirmation title, only the options.
  const handleDelete = () =>
    showActionSheet({
      title: document.isNew ? undefined : t('screens.timeoff_leave_form.document.delete_confirm'),
      options: [
        { label: t('common.delete'), isDestructive: true, onPress: () => void run(remove) },
        { label: t('common.cancel') },
      ],
    })
  return { isBusy, handleDelete }
}
