import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import type { SettingsModel } from '@/data/stores/settings'
import { Form } from '@/orlim/organisms/formKit/Form'

import { getClockOutDelayLabel } from './clockOutDelay'
import { useNotificationSwitch } from './useNotificationSwitch'
import { useSaveSettings } from './useSaveSettings'

/** The platform sends these reminders itself: here people only say whether and when. */
export const NotificationsReminderSwitch = observer(function NotificationsReminderSwitch({
  settings,
}: {
  settings: SettingsModel
}) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const save = useSaveSettings(settings)
  const isOn = Boolean(settings.get('clock_out_reminder_enabled'))
  const delay = settings.get('clock_out_reminder_delay_in_minutes')

  // Nobody waits for the answer: the switch can be used again at once.
  const turn = async (enabled: boolean) => void save({ clock_out_reminder_enabled: enabled })
  const toggle = useNotificationSwitch({ isOn, turnOn: () => turn(true), turnOff: () => turn(false) })

  return (
    <Form>
      <Form.Switch {...toggle} label={t('screens.settings.notifications.time_tracking.clock_out.label')} />
      {isOn && (
        <Form.Link
          label={t('screens.settings.notifications.time_tracking.clock_out.settings.label')}
          // Below the label: beside it, neither would be seen whole.
          description={typeof delay === 'number' ? getClockOutDelayLabel(t, delay) : undefined}
          onPress={() => navigation.navigate(ROUTES.clockOutNotificationsScreen)}
        />
      )}
    </Form>
  )
})
