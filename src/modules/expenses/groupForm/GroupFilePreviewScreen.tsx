/*
 * Shows one paper of a group and, where that is allowed, a button to delete it. Pressing the
 * button sends no request: the file goes back to the form screen, whose draft remembers the
 * removal until the save.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { RemoteAttachment } from '@/data/stores/files'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { FileContent } from '../components/attachments/FileContent'
import { useLocalCopy } from '../components/attachments/useLocalCopy'
import { type GroupFile, isPicked } from './GroupDraft'

/**
 * Brings both kinds of file to an attachment, so that the local copy and the content below need
 * not tell them apart.
 */
const toAttachment = (file: GroupFile) =>
  isPicked(file)
    ? file
    : new RemoteAttachment({
        content_type: file.contentType,
        url: file.url,
        filename: file.filename ?? '',
      })

/** A paper of a group. The form takes it away from there when it is saved. */
export default function GroupFilePreviewScreen() {
  const { t } = useTranslation()
  const handBack = useHandBack()
  // The form settled canDelete when it opened this screen; it is not worked out again here.
  const { file, canDelete } = useScreenParams(ROUTES.expensableGroupFilePreviewScreen)
  const attachment = toAttachment(file)
  const copy = useLocalCopy(attachment)

  return (
    <ScreenProvider
      title={t('screens.expenses_group.file_preview.header')}
      actions={
        canDelete
          ? [
              {
                label: t('screens.expenses_group.file_preview.delete_button'),
                value: 'delete',
                icon: 'delete',
                // The form listens for the same key, deletedFile, on the same route. Both sides
                // have to change together.
                onPress: () => handBack(ROUTES.expensableGroupFormScreen, { deletedFile: file }),
              },
            ]
          : []
      }
    >
      <FileContent file={attachment} copy={copy} />
    </ScreenProvider>
  )
}
