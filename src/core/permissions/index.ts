export { type DialogSection, notificationsDialogsStore } from './notificationsDialogsStore'
export {
  getForegroundPermission,
  getNotificationsPermission,
  type LocationPermissionResponse,
  type PermissionResponse,
  Permissions,
  PermissionStatus,
  requestForegroundPermission,
  requestNotificationsPermission,
} from './permissions'
