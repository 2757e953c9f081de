export { clockInRemindersStore, enableAllNotificationsFromStoredReminders } from './clockInRemindersStore'
export { getReminderTime, getReminderWeekdays } from './reminder'
export { dismissPastClockInReminders } from './schedule'
