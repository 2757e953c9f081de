/*
 * Offers the delays of `CLOCK_OUT_DELAYS` and marks the one in the current settings. A pick is
 * saved at once through `useSaveSettings`; there is no button to confirm it. While the store has
 * no settings, the screen shows its title over an empty body.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { type SettingsModel, settingsStore } from '@/data/stores/settings'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { CLOCK_OUT_DELAYS, getClockOutDelayLabel } from './clockOutDelay'
import { useSaveSettings } from './useSaveSettings'

/**
 * A component of its own because `useSaveSettings` is given a settings model here, and a hook
 * can't be called only in the renders that have one. The parent mounts it once the settings are
 * there.
 */
const DelayPicker = observer(function DelayPicker({ settings }: { settings: SettingsModel }) {
  const { t } = useTranslation()
  const save = useSaveSettings(settings)
  return (
    <Picker
      items={CLOCK_OUT_DELAYS.map(value => ({ value, label: getClockOutDelayLabel(t, value) }))}
      selectedValues={[settings.get('clock_out_reminder_delay_in_minutes')]}
      onValueChange={delay => void save({ clock_out_reminder_delay_in_minutes: delay })}
    />
  )
})

/** How long before or after the planned hours are full the platform reminds of clocking out. */
export default observer(function ClockOutNotifications() {
  const { t } = useTranslation()
  const settings = settingsStore().current
  return (
    <ScreenProvider title={t('screens.settings.notifications.time_tracking.clock_out.settings.screen.title')}>
      <Screen withScroll={false}>{settings && <DelayPicker settings={settings} />}</Screen>
    </ScreenProvider>
  )
})
