import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** The place of the group's form. */
export default function GroupFormScreen() {
  const { t } = useTranslation()
  const { groupId } = useScreenParams(ROUTES.expensableGroupFormScreen) ?? {}
  return (
    <ScreenProvider
      title={t(groupId ? 'screens.expenses_group.edit.header' : 'screens.expenses_group.new.header')}
    >
      <Screen />
    </ScreenProvider>
  )
}
