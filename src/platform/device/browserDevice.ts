import { buildSettings } from '../buildSettings'
import { createEmitter } from '../emitter'
import type { DeliveredNotification } from '../notifications/types'
import type { DeviceAction, DevicePermission, DeviceState, PermissionState } from './types'

const PLACE = 'device'

/** Only development and test builds let `window.__device` steer the device, and pretend to have a finger or a place. */
const isForPractice = ['dev', 'e2e'].includes(buildSettings.APP_ENV ?? (__DEV__ ? 'dev' : 'prod'))

const everyPermission = (status: PermissionState): Record<DevicePermission, PermissionState> => ({
  camera: status,
  location: status,
  notifications: status,
})

const newDevice: DeviceState = {
  permissions: everyPermission('undetermined'),
  answers: everyPermission(isForPractice ? 'granted' : 'blocked'),
  biometrics: { kinds: isForPractice ? ['fingerprint'] : [], isEnrolled: isForPractice, result: 'success' },
  // At the door of the local platform's first office.
  position: isForPractice ? { latitude: 40.4249, longitude: -3.7065, accuracy: 12 } : null,
  isPositionSimulated: false,
  areLocationServicesOn: true,
  nfc: { isSupported: isForPractice, tag: null },
  orientation: 'portrait',
  isForeground: true,
  hasUpdate: false,
  storeVersion: null,
  canReviewInStore: false,
  canSendMail: true,
  wallet: { isSupported: isForPractice, cards: {}, result: 'success' },
  notifications: [],
  lastTap: null,
}

function readStored(): Partial<DeviceState> {
  try {
    return JSON.parse(localStorage.getItem(PLACE) ?? '{}')
  } catch {
    return {}
  }
}

let state: DeviceState = { ...newDevice, ...(isForPractice && readStored()) }

export const getDevice = () => state

const changes = createEmitter<DeviceState>()
export const onDeviceChange = changes.addListener

export function changeDevice(change: Partial<DeviceState>): void {
  state = { ...state, ...change }
  localStorage.setItem(PLACE, JSON.stringify(state))
  changes.emit(state)
}

/** Raises no dialog: the person's answer stands in the state. */
export function askForPermission(name: DevicePermission): PermissionState {
  if (state.permissions[name] !== 'blocked') {
    changeDevice({ permissions: { ...state.permissions, [name]: state.answers[name] } })
  }
  return state.permissions[name]
}

/** The libraries know no refusal for good; they tell it beside the status. */
export const toLibraryStatus = (state: PermissionState) => (state === 'blocked' ? 'denied' : state)

const actions: DeviceAction[] = []

/** Tells whoever drives the page what the app had the device do. */
export const note = (action: DeviceAction) => void actions.push(action)

export const taps = createEmitter<DeliveredNotification>()
export const links = createEmitter<string>()
export const arrivals = createEmitter<DeliveredNotification>()

let mayShow: (notification: DeliveredNotification) => boolean = () => true

export function decidePresentation(decide: typeof mayShow): void {
  mayShow = decide
}

if (isForPractice) {
  window.__device = {
    get state() {
      return state
    },
    actions,
    set: changeDevice,
    receiveNotification(notification) {
      arrivals.emit(notification)
      return mayShow(notification)
    },
    tapNotification(notification) {
      const others = state.notifications.filter(({ identifier }) => identifier !== notification.identifier)
      changeDevice({ notifications: others, lastTap: notification })
      taps.emit(notification)
    },
    openLink: links.emit,
  }
}
