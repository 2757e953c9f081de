/*
 * Keeps notifications in the browser's device state instead of showing them. One list holds both
 * those to come and those delivered, and the date alone tells them apart, so a notification moves
 * from one group to the other as time passes. Permission is read from the same state, while taps
 * and arrivals come from emitters there.
 */
import {
  arrivals,
  askForPermission,
  changeDevice,
  decidePresentation,
  getDevice,
  taps,
  toLibraryStatus,
} from '../device/browserDevice'
import type { PendingNotification } from '../device/types'
import type { NotificationPermission, Notifications } from './types'

export type { DeliveredNotification, NotificationContent, NotificationPermission } from './types'

function readPermission(): NotificationPermission {
  const state = getDevice().permissions.notifications
  return {
    status: toLibraryStatus(state),
    granted: state === 'granted',
    canAskAgain: state !== 'blocked',
    expires: 'never',
  }
}

const remove = (isGone: (notification: PendingNotification) => boolean) =>
  changeDevice({ notifications: getDevice().notifications.filter(notification => !isGone(notification)) })

/**
 * One that is due this very millisecond counts as delivered.
 */
const isToCome = ({ date }: PendingNotification) => date > Date.now()

/** A recorder: what is scheduled here stands in the device's state, and whoever drives the page delivers and taps. */
export const notifications: Notifications = {
  getPermission: async () => readPermission(),
  async requestPermission() {
    askForPermission('notifications')
    return readPermission()
  },
  async schedule({ data = {}, ...content }, at) {
    const identifier = at?.identifier ?? crypto.randomUUID()
    // Without `at` the date is now, so the notification counts as delivered from the start.
    const date = (at?.date ?? new Date()).getTime()
    // Scheduling under a known identifier replaces the earlier notification, so none stands there
    // twice.
    const others = getDevice().notifications.filter(other => other.identifier !== identifier)
    changeDevice({ notifications: [...others, { ...content, data, identifier, date }] })
    return identifier
  },
  areOnTime: () => true,
  openTimeSettings: async () => {},
  // Touches only what is still to come; a delivered one with the same identifier stays until
  // `dismiss`, which does the reverse.
  cancel: async identifier => remove(each => each.identifier === identifier && isToCome(each)),
  cancelAll: async () => remove(isToCome),
  getScheduled: async () =>
    getDevice()
      .notifications.filter(isToCome)
      .map(({ identifier }) => identifier),
  getDelivered: async () => getDevice().notifications.filter(each => !isToCome(each)),
  dismiss: async identifier => remove(each => each.identifier === identifier && !isToCome(each)),
  createChannel: async () => {},
  getPushToken: async () => 'ExponentPushToken[browser]',
  setPresentation: async shouldShow => decidePresentation(shouldShow),
  getLastTap: async () => getDevice().lastTap,
  onTap: taps.addListener,
  onReceived: arrivals.addListener,
}
