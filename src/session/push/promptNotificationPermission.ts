import { ErrorLogger } from '@/core/logging'
import {
  getNotificationsPermission,
  type PermissionResponse,
  PermissionStatus,
  requestNotificationsPermission,
} from '@/core/permissions'
import { settingsStore } from '@/data/stores/settings'

import { enableAllNotificationsFromStoredReminders } from '../reminders'
import { registerPushTokenOnSettings } from './registration'

interface Prompt {
  /**
   * Somebody has just asked for a notification. Then a refusal doesn't count before the system has confirmed it: one that
   * is for good looks like a question that was swiped away, but the system says no to it by itself, without a dialog.
   */
  isWanted?: boolean
}

/** Asks to notify the person, where that is still open, and sets up all that a yes makes possible. */
export async function promptNotificationPermission({
  isWanted = false,
}: Prompt = {}): Promise<PermissionResponse> {
  const known = await getNotificationsPermission()
  const isOpen = known.status === PermissionStatus.UNDETERMINED || (isWanted && !known.granted)
  const answer = isOpen ? await requestNotificationsPermission() : known
  if (answer.granted) {
    const { current } = settingsStore()
    if (current) registerPushTokenOnSettings(current)
    else ErrorLogger.trackMessage('There are no settings to keep the push token in')
  }
  await enableAllNotificationsFromStoredReminders() // or cancels them: the permission may have been withdrawn
  return answer
}
