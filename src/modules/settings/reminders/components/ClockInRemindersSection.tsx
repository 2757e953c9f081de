/*
 * Shows the clock-in switch and, while it is on, a form for each stored reminder and a button to
 * add another. The switch asks for the permission through useNotificationSwitch, and the reminders
 * live in the store that this observer reads. Each return to the app has the stored reminders
 * enabled anew.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { clockInRemindersStore, enableAllNotificationsFromStoredReminders } from '@/core/session/reminders'
import { Button } from '@/orlim/atoms/Button'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Form } from '@/orlim/organisms/formKit/Form'
import { appState } from '@/platform/appState'

import { useNotificationSwitch } from '../hooks/useNotificationSwitch'
import { useTask } from '../hooks/useTask'
import { ReminderForm } from './ReminderForm'
import { SectionTitle } from './SectionTitle'

/** Whoever comes back to the app may have changed in the system settings whether it may notify. */
const useUpToDate = () =>
  useEffect(
    () =>
      appState.onChange(state => {
        // Other states are passed over. What `onChange` returns becomes the effect's cleanup, and
        // the empty list of dependencies keeps it to one subscription per mount.
        if (state === 'active') void enableAllNotificationsFromStoredReminders()
      }),
    [],
  )

function AddReminder({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <Button
      variant="ghost"
      title={t('screens.settings.notifications.time_tracking.clock_in.add_reminder')}
      enabled={!disabled}
      onPress={onPress}
    />
  )
}

export const ClockInRemindersSection = observer(function ClockInRemindersSection() {
  const { t } = useTranslation()
  const store = clockInRemindersStore()
  // A task apart from the one inside the switch, so that `isAdding` tells only of the button.
  const { isRunning: isAdding, run } = useTask()
  useUpToDate()

  // `value` follows a press at once, before the store does, so the forms below appear or go right
  // away. The button stays disabled until the switch has settled, and while a reminder is being
  // added, so quick presses don't add several.
  const toggle = useNotificationSwitch({
    isOn: store.toggleEnabled,
    // With the permission, reminders that are there come back by themselves.
    turnOn: async () => {
      // With no reminders the first one is made here; with two, say, none is added.
      if (store.reminders.length === 0) await store.createReminder()
    },
    turnOff: () => store.disableAllNotifications(),
    giveUp: async () => {}, // they wait for the permission: one press must not lose all times
  })

  return (
    <View style={styles.section}>
      <SectionTitle>{t('screens.settings.notifications.time_tracking.clock_in.title')}</SectionTitle>
      <Form>
        <Form.Switch {...toggle} label={t('screens.settings.notifications.time_tracking.clock_in.label')} />
      </Form>
      {toggle.value && (
        <>
          {store.reminders.map(reminder => (
            <ReminderForm key={reminder.id} reminder={reminder} />
          ))}
          <AddReminder
            disabled={toggle.disabled || isAdding}
            onPress={() => void run(() => store.createReminder())}
          />
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({ section: { gap: dimensions.s12 } })
