import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { FileContent } from '../components/attachments/FileContent'
import { isPicked } from './GroupDraft'

/** A paper of a group. The form takes it away from there when it is saved. */
export default function GroupFilePreviewScreen() {
  const { t } = useTranslation()
  const handBack = useHandBack()
  const { file, canDelete } = useScreenParams(ROUTES.expensableGroupFilePreviewScreen)
  const uri = isPicked(file) ? file.resource : file.url
  const contentType = isPicked(file) ? file.type : file.contentType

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
                onPress: () => handBack(ROUTES.expensableGroupFormScreen, { deletedFile: file }),
              },
            ]
          : []
      }
    >
      <Screen isWide withScroll={false}>
        <FileContent uri={uri} contentType={contentType} />
      </Screen>
    </ScreenProvider>
  )
}
