export {
  clockInRemindersStore,
  enableAllNotificationsFromStoredReminders,
  renewNotificationsFromStoredReminders,
} from './clockInRemindersStore'
export { getReminderTime, getReminderWeekdays } from './reminder'
export { dismissPastClockInReminders } from './schedule'
