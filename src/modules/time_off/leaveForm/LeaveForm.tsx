import { useTranslation } from '@/core/i18n'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** Asks for time off, or shows what was asked for. */
export default function LeaveForm() {
  const { t } = useTranslation()
  return (
    <ScreenProvider title={t('common.time_off')}>
      <Screen />
    </ScreenProvider>
  )
}
