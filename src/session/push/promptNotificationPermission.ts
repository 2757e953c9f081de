import { ErrorLogger } from '@/core/logging'
import {
  getNotificationsPermission,
  type PermissionResponse,
  promptForPermission,
  requestNotificationsPermission,
} from '@/core/permissions'
import { settingsStore } from '@/data/stores/settings'

import { enableAllNotificationsFromStoredReminders } from '../reminders'
import { registerPushTokenOnSettings } from './registration'

/** Asks to notify the person, where that is still open, and sets up all that a yes makes possible. */
export async function promptNotificationPermission(): Promise<PermissionResponse> {
  const answer = await promptForPermission({
    getPermission: getNotificationsPermission,
    requestPermission: requestNotificationsPermission,
  })
  if (answer.granted) {
    const { current } = settingsStore()
    if (current) registerPushTokenOnSettings(current)
    else ErrorLogger.trackMessage('There are no settings to keep the push token in')
  }
  await enableAllNotificationsFromStoredReminders() // or cancels them: the permission may have been withdrawn
  return answer
}
