import {
  arrivals,
  askForPermission,
  changeDevice,
  decidePresentation,
  getDevice,
  taps,
  toLibraryStatus,
} from '../device/browserDevice'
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

const remove = (isGone: (identifier: string, date: number) => boolean) =>
  changeDevice({
    notifications: getDevice().notifications.filter(({ identifier, date }) => !isGone(identifier, date)),
  })

/** A recorder: what is scheduled here stands in the device's state, and whoever drives the page delivers and taps. */
export const notifications: Notifications = {
  getPermission: async () => readPermission(),
  async requestPermission() {
    askForPermission('notifications')
    return readPermission()
  },
  async schedule({ data = {}, ...content }, at) {
    const identifier = at?.identifier ?? crypto.randomUUID()
    const date = (at?.date ?? new Date()).getTime()
    const others = getDevice().notifications.filter(other => other.identifier !== identifier)
    changeDevice({ notifications: [...others, { ...content, data, identifier, date }] })
    return identifier
  },
  cancel: async identifier => remove((other, date) => other === identifier && date > Date.now()),
  cancelAll: async () => remove((_, date) => date > Date.now()),
  dismiss: async identifier => remove((other, date) => other === identifier && date <= Date.now()),
  createChannel: async () => {},
  getPushToken: async () => 'ExponentPushToken[browser]',
  setPresentation: async shouldShow => decidePresentation(shouldShow),
  getLastTap: async () => getDevice().lastTap,
  onTap: taps.addListener,
  onReceived: arrivals.addListener,
}
