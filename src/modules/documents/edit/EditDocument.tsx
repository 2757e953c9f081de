import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** Where a paper gets its name and its folder. */
export default function EditDocument() {
  const { t } = useTranslation()
  const { fileName } = useScreenParams(ROUTES.documentEdit)
  return (
    <ScreenProvider title={t('screens.documents.edit.title')}>
      <Screen>
        <TextComponent>{fileName}</TextComponent>
      </Screen>
    </ScreenProvider>
  )
}
