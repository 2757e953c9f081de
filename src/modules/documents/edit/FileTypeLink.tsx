/*
 * Shows the title of the document's folder and opens the folder picker on a press. The choice
 * comes back through the route parameters of the edit screen, not through a callback.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import type { DocumentModel } from '@/data/stores/documents'
import { Form } from '@/orlim/organisms/formKit/Form'

import { useFindFolder } from '../records/shelves'

interface FileTypeLinkProps {
  document: DocumentModel
  readonly: boolean
}

/** The folder, which is chosen on a screen of its own. */
export const FileTypeLink = observer(function FileTypeLink({ document, readonly }: FileTypeLinkProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const params = useScreenParams(ROUTES.documentEdit)
  const folder = useFindFolder()(document.folderId)

  // The present parameters travel along, and the picker starts at the level of the current folder.
  // A folder that isn't found gives null for both ids, which means the top level with nothing
  // marked.
  const openFolders = () =>
    navigation.navigate(ROUTES.documentEditFileType, {
      ...params,
      folderId: folder?.id ?? null,
      parentFolderId: folder?.parentFolderId ?? null,
      space: params.space ?? document.space,
    })

  return (
    <Form>
      <Form.Link
        content={folder?.title ?? t('screens.documents.edit.no_folder')}
        contentColor={folder ? 'grey1000' : 'grey750'}
        label={t('screens.documents.edit.select_folder')}
        readonly={readonly}
        onPress={openFolders}
      />
    </Form>
  )
})
