/*
 * Shows the switch for the clock-in reminders and, while it is on, a form for each reminder and a
 * button to add one. The reminders live in the store, which the observer reads, so a new one
 * appears without any state here. The switch gets the store's ways to turn on and off through
 * `useNotificationSwitch`. Each return to the app enables the notifications again from the stored
 * reminders.
 */
import { observer } from 'mobx-react-lite'

import { useReturnToApp } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { clockInRemindersStore, enableAllNotificationsFromStoredReminders } from '@/session/reminders'
import { Button } from '@/orlim/atoms/Button'
import { Form } from '@/orlim/organisms/formKit/Form'
import { secondTapStore } from '@/orlim/stores/secondTapStore'

import { useNotificationSwitch } from './useNotificationSwitch'
import { useTask } from './useTask'
import { ReminderForm } from './ReminderForm'
import { Section } from './Section'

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
  // Adding has a task of its own: `isAdding` turns off the button until the reminder is there,
  // without touching the switch.
  const { isRunning: isAdding, run } = useTask()
  // The system settings may say something else by now on whether the app may notify.
  useReturnToApp(() => enableAllNotificationsFromStoredReminders())

  const toggle = useNotificationSwitch({
    isOn: store.toggleEnabled,
    turnOn: () => store.switchOn(),
    turnOff: () => store.disableAllNotifications(),
    giveUp: async () => {}, // they wait for the permission: one press must not lose all times
  })

  // The order counts: the list grows once the reminder has been created, and only then does its
  // form take the place where the button was. The shield therefore comes after the `await`.
  const addReminder = async () => {
    await store.createReminder()
    secondTapStore().shield() // the new one comes under the finger
  }

  return (
    <Section title={t('screens.settings.notifications.time_tracking.clock_in.title')}>
      <Form>
        <Form.Switch {...toggle} label={t('screens.settings.notifications.time_tracking.clock_in.label')} />
      </Form>
      {toggle.value && (
        <>
          {store.reminders.map(reminder => (
            <ReminderForm key={reminder.id} reminder={reminder} />
          ))}
          <AddReminder disabled={toggle.disabled || isAdding} onPress={() => void run(addReminder)} />
        </>
      )}
    </Section>
  )
})
