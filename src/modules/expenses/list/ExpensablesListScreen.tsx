import { useTranslation } from '@/core/i18n'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

export default function ExpensablesListScreen() {
  const { t } = useTranslation()
  return (
    <ScreenProvider title={t('common.expenses')}>
      <Screen />
    </ScreenProvider>
  )
}
