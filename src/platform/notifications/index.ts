/*
 * Wraps expo-notifications in the app's own interface and loads it on demand, so each method waits
 * for `load` before it does its work. What the library tells of a notification is cut down by
 * `toDelivered` before the app sees it. Questions about permission and exact alarms also draw on
 * the native module, which may be absent. Listeners are added late but can be ended at once,
 * through `listen`.
 */
import type { Notification } from 'expo-notifications'

import { buildSettings } from '../buildSettings'
import { nativeDevice } from '../nativeDevice'
import type { DeliveredNotification, NotificationPermission, Notifications } from './types'

export type { DeliveredNotification, NotificationPermission } from './types'

/** Loaded with the first call: the start-up needs none of it. */
const load = () => import('expo-notifications')

type Library = Awaited<ReturnType<typeof load>>

/**
 * Scheduling and `createChannel` must name the same channel, or notifications miss its importance
 * and vibration.
 */
const CHANNEL = 'default'

const toDelivered = ({ request: { identifier, content } }: Notification): DeliveredNotification => ({
  identifier,
  title: content.title,
  body: content.body,
  data: content.data ?? {},
})

/** Listens as soon as the library is there, unless the listening was ended before. */
function listen(start: (library: Library) => { remove(): void }) {
  // Covers the time until the import resolves: there is no subscription to remove yet, so the flag
  // keeps one from being made.
  let hasEnded = false
  let subscription: { remove(): void } | undefined
  void load().then(library => {
    if (!hasEnded) subscription = start(library)
  })
  return () => {
    hasEnded = true
    subscription?.remove()
  }
}

/** Since Android 13 no app may notify before it has asked, and the library calls that refused. */
const toPermission = (answer: NotificationPermission): NotificationPermission =>
  answer.status === 'denied' && answer.canAskAgain && !nativeDevice?.hasRefusedNotifications()
    ? { ...answer, status: 'undetermined' }
    : answer

export const notifications: Notifications = {
  // Only this answer is corrected: a denial that may be asked again, with no refusal known to the
  // phone, becomes `undetermined`. `requestPermission` passes its answer on unchanged, as the
  // question has been put by then.
  getPermission: async () => toPermission(await (await load()).getPermissionsAsync()),
  requestPermission: async () => (await load()).requestPermissionsAsync(),
  async schedule(content, at) {
    const { scheduleNotificationAsync, SchedulableTriggerInputTypes } = await load()
    // Without `at` the library makes up the identifier, and a trigger that names only a channel
    // shows the notification at once.
    return scheduleNotificationAsync({
      identifier: at?.identifier,
      content: { ...content, sound: true },
      trigger: at
        ? { type: SchedulableTriggerInputTypes.DATE, date: at.date, channelId: CHANNEL }
        : { channelId: CHANNEL },
    })
  },
  // Without the native module nothing is known to hold notifications back, so the answer is yes.
  areOnTime: () => nativeDevice?.canScheduleExactAlarms() ?? true,
  openTimeSettings: async () => nativeDevice?.openExactAlarmSettings(),
  cancel: async identifier => (await load()).cancelScheduledNotificationAsync(identifier),
  cancelAll: async () => (await load()).cancelAllScheduledNotificationsAsync(),
  async getScheduled() {
    const requests = await (await load()).getAllScheduledNotificationsAsync()
    return requests.map(({ identifier }) => identifier)
  },
  getDelivered: async () => (await (await load()).getPresentedNotificationsAsync()).map(toDelivered),
  dismiss: async identifier => (await load()).dismissNotificationAsync(identifier),
  async createChannel() {
    const { setNotificationChannelAsync, AndroidImportance } = await load()
    await setNotificationChannelAsync(CHANNEL, {
      name: CHANNEL,
      importance: AndroidImportance.HIGH,
      vibrationPattern: [0, 250, 250, 250],
    })
  },
  async getPushToken({ isDevelopment }) {
    // A token needs both settings; if either is empty, the answer is null before the library is
    // even loaded.
    if (!buildSettings.GOOGLE_SERVICES_FILE || !buildSettings.EXPO_PROJECT_ID) return null
    const { getExpoPushTokenAsync } = await load()
    const token = await getExpoPushTokenAsync({
      projectId: buildSettings.EXPO_PROJECT_ID,
      development: isDevelopment,
    })
    return token.data
  },
  async setPresentation(shouldShow) {
    const { setNotificationHandler } = await load()
    // The library asks this handler when a notification arrives while the app is in front. One
    // decision governs banner, list and sound alike; the badge is left alone.
    setNotificationHandler({
      handleNotification: async notification => {
        const isShown = shouldShow(toDelivered(notification))
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          shouldPlaySound: isShown,
          shouldSetBadge: false,
        }
      },
    })
  },
  async getLastTap() {
    // Null when nothing was tapped, and passed on as null.
    const response = (await load()).getLastNotificationResponse()
    return response && toDelivered(response.notification)
  },
  // Returns the function that ends the listening right away, though the listener itself is added
  // only after loading.
  onTap: listener =>
    listen(library =>
      library.addNotificationResponseReceivedListener(response =>
        listener(toDelivered(response.notification)),
      ),
    ),
  onReceived: listener =>
    listen(library =>
      library.addNotificationReceivedListener(notification => listener(toDelivered(notification))),
    ),
}
