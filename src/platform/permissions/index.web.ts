/*
 * Reads the browser's permissions for notifications and location without asking the person for
 * either, and puts the answers into the phone's words.
 */
import type { DevicePermissions } from './types'

export type { LocationAnswer, PermissionResponse } from './types'

export const devicePermissions = {
  getNotifications: async () => {
    // A browser without the Notification API counts as a refusal, so `canAskAgain` is false there.
    const answer = 'Notification' in window ? Notification.permission : 'denied'
    return {
      status: answer === 'default' ? 'undetermined' : answer,
      granted: answer === 'granted',
      canAskAgain: answer === 'default',
      expires: 'never',
    }
  },
  getPreciseLocation: async () => {
    const { state } = await navigator.permissions.query({ name: 'geolocation' })
    if (state === 'prompt') return 'denied' // which on a phone can still be asked for
    return state === 'granted' ? 'granted' : 'never_ask_again'
  },
} satisfies DevicePermissions
