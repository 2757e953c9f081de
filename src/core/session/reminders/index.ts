/** Schedules the stored clock-in reminders again. There are none yet: people can't set any. */
export async function enableAllNotificationsFromStoredReminders(): Promise<void> {}

/** Takes reminders that are past out of the tray, once somebody has clocked in. */
export async function dismissPastClockInReminders(): Promise<void> {}
