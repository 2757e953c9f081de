export { NotificationsWrapper } from './NotificationsWrapper'
export { promptNotificationPermission } from './promptNotificationPermission'
export {
  registerAllowedPhone,
  sendLocalNotification,
  sendLocalNotificationWithDeepLink,
  setCustomNotificationHandler,
} from './registration'
