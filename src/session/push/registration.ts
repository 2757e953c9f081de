import { env } from '@/core/config'
import { deviceConsole, ErrorLogger } from '@/core/logging'
import { getBecomeAccessId, setPushAddress } from '@/core/storage'
import { getNotificationsPermission } from '@/core/permissions'
import { currentSession, hasEndedSince } from '@/data/http'
import { type SettingsModel, settingsStore } from '@/data/stores/settings'
import { appInfo } from '@/platform/appInfo'
import { notifications } from '@/platform/notifications'

/** The kind of local notification that reminds people to clock in. */
export const CLOCK_IN_REMINDER = 'clock-in-reminder'

let isPresentationSet = false

/** While the app is in front, somebody who has clocked in needs no reminder to do so; all else shows. */
export function setCustomNotificationHandler({ clockedIn = false }: { clockedIn?: boolean } = {}) {
  isPresentationSet = true
  return notifications.setPresentation(({ data }) => !(clockedIn && data.type === CLOCK_IN_REMINDER))
}

export async function registerPushNotifications(
  updateToken: (token: string) => Promise<unknown>,
  storedToken: string | null | undefined,
): Promise<void> {
  if (!appInfo.isPhysicalDevice) {
    deviceConsole.error("Can't set push notifications since we need a phyisical device to do so")
    return
  }
  void notifications.createChannel()
  // Reminders need it even if the platform can push nothing. The clock-in may have set it by now, and knows better.
  if (!isPresentationSet) await setCustomNotificationHandler()
  const token = await notifications.getPushToken({ isDevelopment: env().debug })
  if (!token) return
  await setPushAddress(token)
  if (token !== storedToken) await updateToken(token)
}

/** Tells the platform where to push to. Without that the app works as well, so a failure is only noted. */
export function registerPushTokenOnSettings(settings: SettingsModel): void {
  const session = currentSession()
  const updateToken = async (token: string) => {
    // Staff who act as somebody else would be sent that person's messages, who would get none any more.
    if ((await getBecomeAccessId()) || hasEndedSince(session)) return
    await settings.save({ expo_push_notifications_token: token }, { patch: true })
  }
  registerPushNotifications(updateToken, settings.notificationsToken).catch((error: unknown) =>
    ErrorLogger.trackError(error, { hint: 'Registering for push notifications' }),
  )
}

/** For a start: who has allowed notifications on this phone before gets theirs here too, and nobody is asked. */
export async function registerAllowedPhone(): Promise<void> {
  const { current } = settingsStore()
  if (current && (await getNotificationsPermission()).granted) registerPushTokenOnSettings(current)
}

export const sendLocalNotification = (title: string, body: string) => notifications.schedule({ title, body })

export const sendLocalNotificationWithDeepLink = (title: string, body: string, url: string) =>
  notifications.schedule({ title, body, data: { url } })
