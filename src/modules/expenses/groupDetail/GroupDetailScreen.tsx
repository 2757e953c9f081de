import { useTranslation } from '@/core/i18n'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** The place of a group with its expenses. */
export default function GroupDetailScreen() {
  const { t } = useTranslation()
  return (
    <ScreenProvider title={t('screens.expenses_group.detail.header')}>
      <Screen />
    </ScreenProvider>
  )
}
