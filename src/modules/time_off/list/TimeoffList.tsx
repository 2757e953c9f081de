import { useTranslation } from '@/core/i18n'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** What somebody has left of their time off, and what became of their requests. */
export default function TimeoffList() {
  const { t } = useTranslation()
  return (
    <ScreenProvider
      title={t('common.time_off')}
      blankSlate={{
        isBlank: true,
        icon: 'time-off',
        title: t('screens.timeoff_list.blank_slate.title'),
        description: t('screens.timeoff_list.blank_slate.description'),
      }}
    >
      <Screen />
    </ScreenProvider>
  )
}
