/*
 * Edits one clock-in reminder: the time right here through the store, the weekdays on another
 * screen that gets only the reminder's id.
 */
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { clockInRemindersStore, getReminderTime, getReminderWeekdays } from '@/session/reminders'
import type { ClockInReminder } from '@/core/storage'
import { Form } from '@/orlim/organisms/formKit/Form'

import { getRepeatText } from './repeatText'
import { useTask } from './useTask'

/** Four days have room beside the label; more are seen whole only below it. */
const LONGEST_BESIDE_LABEL = 18

/** When one reminder comes, and on which days. */
export function ReminderForm({ reminder }: { reminder: ClockInReminder }) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { run } = useTask()
  // The time just picked, shown in place of the stored one until the update is over; undefined
  // means that the stored one counts.
  const [pickedTime, setPickedTime] = useState<string>()

  const handleTimeChange = async (time: string) => {
    setPickedTime(time)
    await run(() => clockInRemindersStore().updateReminderTime(reminder, time))
    // Only the latest pick is cleared. If 08:30 is picked while 08:00 is being stored, the end of
    // the first leaves 08:30 in sight. `run` doesn't throw, so a failed update also comes here and
    // the stored time returns.
    setPickedTime(latest => (latest === time ? undefined : latest))
  }

  const repeat = getRepeatText(getReminderWeekdays(reminder))
  // "Mon, Tue, Wed, Thu" has exactly 18 characters and stays beside the label; a fifth day makes
  // 23 and moves the text below.
  const isLong = repeat.length > LONGEST_BESIDE_LABEL

  return (
    <Form>
      <Form.TimePicker
        label={t('screens.settings.notifications.time_tracking.clock_in.reminder_block.time_label')}
        value={pickedTime ?? getReminderTime(reminder).toFormat('HH:mm')}
        onChange={time => void handleTimeChange(time)}
      />
      <Form.Link
        label={t('screens.settings.notifications.time_tracking.clock_in.reminder_block.repeat_label')}
        content={isLong ? undefined : repeat}
        description={isLong ? repeat : undefined}
        onPress={() => navigation.navigate(ROUTES.clockInWeedaysPicker, { reminderId: reminder.id })}
      />
    </Form>
  )
}
