import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { isImage, isPdf } from '@/data/stores/files'
import { ImageViewer } from '@/orlim/organisms/filePreview/ImageViewer'
import { NoPreviewAvailable } from '@/orlim/organisms/filePreview/NoPreviewAvailable'
import { PdfPages } from '@/orlim/organisms/filePreview/PdfPages'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { isPicked } from './GroupDraft'

/** A paper of a group. The form takes it away from there when it is saved. */
export default function GroupFilePreviewScreen() {
  const { t } = useTranslation()
  const handBack = useHandBack()
  const { file, canDelete } = useScreenParams(ROUTES.expensableGroupFilePreviewScreen)
  const uri = isPicked(file) ? file.resource : file.url
  const contentType = isPicked(file) ? file.type : file.contentType

  const renderFile = () => {
    if (uri && isImage(contentType)) return <ImageViewer uri={uri} />
    if (uri && isPdf(contentType)) return <PdfPages uri={uri} />
    return <NoPreviewAvailable contentType={contentType} />
  }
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
      <Screen withScroll={false}>{renderFile()}</Screen>
    </ScreenProvider>
  )
}
