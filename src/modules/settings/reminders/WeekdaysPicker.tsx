/*
 * Lets somebody choose the weekdays of one reminder, or delete it. The route brings only an id;
 * the reminder itself is read from the store at each render, so a toggled day shows once the store
 * has it. Both actions go through `run`, which reports failures and answers whether it went well.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { ALL_WEEKDAYS, weekdayText } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams } from '@/core/navigation'
import { clockInRemindersStore, getReminderWeekdays } from '@/session/reminders'
import type { ClockInReminder, Weekday } from '@/core/storage'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useTask } from './useTask'

/** On which days one reminder comes. */
export default observer(function WeekdaysPicker() {
  const { t } = useTranslation()
  const leaveScreen = useLeaveScreen()
  const { reminderId } = useScreenParams(ROUTES.clockInWeedaysPicker)
  const { run } = useTask()
  const store = clockInRemindersStore()
  const [deleted, setDeleted] = useState<ClockInReminder>()
  const reminder = deleted ?? store.getReminderById(reminderId) // its days stay in sight while the screen leaves

  const handleToggle = (weekday: Weekday | null) => {
    // Nothing happens without a reminder or when the picker hands over null.
    if (reminder && weekday) void run(() => store.toggleReminderWeekday(reminder, weekday))
  }
  const handleDelete = async () => {
    if (!reminder) return
    // Set before the deletion starts, because the store may drop the reminder before the screen
    // has gone and the picker would then show no days.
    setDeleted(reminder)
    // Leaves only after a deletion that went well. Otherwise the copy is let go, and the store's
    // reminder is shown and can be edited again.
    if (await run(() => store.deleteReminder(reminder))) leaveScreen()
    else setDeleted(undefined)
  }

  return (
    <ScreenProvider
      title={t('screens.settings.notifications.time_tracking.clock_in.settings.title')}
      actions={[
        {
          value: 'delete',
          label: t('screens.settings.notifications.time_tracking.clock_in.settings.delete_button'),
          icon: 'delete',
          onPress: () => void handleDelete(),
        },
      ]}
    >
      <Screen withScroll={false}>
        <Picker
          items={ALL_WEEKDAYS.map(value => ({ value, label: weekdayText(value) }))}
          selectedValues={reminder ? getReminderWeekdays(reminder) : []}
          onValueChange={handleToggle}
        />
      </Screen>
    </ScreenProvider>
  )
})
