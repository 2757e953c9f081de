export { NotificationsWrapper } from './NotificationsWrapper'
export { promptNotificationPermission } from './promptNotificationPermission'
export {
  CLOCK_IN_REMINDER,
  registerAllowedPhone,
  registerPushTokenOnSettings,
  sendLocalNotification,
  sendLocalNotificationWithDeepLink,
  setCustomNotificationHandler,
} from './registration'
