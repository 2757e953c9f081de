import { t } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { type ClockInReminder, getTimeSettingsOpened, setTimeSettingsOpened } from '@/core/storage'
import { notifications } from '@/platform/notifications'

import { CLOCK_IN_REMINDER } from '../push/registration'

/**
 * Makes the device schedule what the reminders say, no more and no less. Two reminders at the same time share one
 * notification, which therefore goes only with the last of them.
 */
export async function scheduleExactly(reminders: readonly ClockInReminder[]): Promise<void> {
  const wanted = new Set(
    reminders.flatMap(reminder =>
      reminder.notifications.flatMap(({ identifier, datetime }) =>
        identifier && datetime && Date.parse(datetime) > Date.now() ? [identifier] : [],
      ),
    ),
  )
  const scheduled = new Set(await notifications.getScheduled())
  await Promise.all([...scheduled].filter(each => !wanted.has(each)).map(notifications.cancel))
  await Promise.all([...wanted].filter(each => !scheduled.has(each)).map(schedule))
}

/**
 * Leads people once to the system's page that lets reminders come at their time. Whoever comes back from there finds
 * them planned anew, as after every return to their screen.
 */
export async function allowToComeOnTime(): Promise<void> {
  if (notifications.areOnTime() || (await getTimeSettingsOpened())) return
  await setTimeSettingsOpened()
  await notifications.openTimeSettings()
}

/** A notification's identifier is the moment at which it shows. */
const schedule = (identifier: string) =>
  notifications.schedule(
    {
      title: t('screens.settings.notifications.time_tracking.clock_in.notification.title'),
      body: t('screens.settings.notifications.time_tracking.clock_in.notification.body'),
      data: { type: CLOCK_IN_REMINDER },
    },
    { identifier, date: new Date(identifier) },
  )

/** Takes the reminders that were shown out of the tray, once somebody has clocked in. */
export async function dismissPastClockInReminders(): Promise<void> {
  try {
    const delivered = await notifications.getDelivered()
    const reminders = delivered.filter(({ data }) => data.type === CLOCK_IN_REMINDER)
    await Promise.all(reminders.map(({ identifier }) => notifications.dismiss(identifier)))
  } catch (error) {
    ErrorLogger.trackError(error, { hint: 'Taking clock-in reminders out of the tray' })
  }
}
