export { getForegroundPermission, getNotificationsPermission } from './permissions'
