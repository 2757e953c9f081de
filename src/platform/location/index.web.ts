/*
 * Plays the phone's location services from the state of the browser's device. Permissions,
 * position and switches are read anew with each call, and a watch follows that state until it is
 * ended.
 */
import { askForPermission, changeDevice, getDevice, onDeviceChange } from '../device/browserDevice'
import type { PermissionState } from '../device/types'
import type { Location, LocationPermission, Position } from './types'

export type { LocationPermission, Position } from './types'

/**
 * Nobody has refused yet, so it counts as the refusal that can still be asked about.
 */
const toPermission = (state: PermissionState): LocationPermission =>
  state === 'undetermined' ? 'denied' : state

function readPosition(): Position | null {
  const { position, areLocationServicesOn } = getDevice()
  if (!position || !areLocationServicesOn) return null
  return {
    coords: { ...position, altitude: null, altitudeAccuracy: null, heading: null, speed: null },
    timestamp: Date.now(),
  }
}

export const location: Location = {
  getPermission: async () => toPermission(getDevice().permissions.location),
  requestPermission: async () => toPermission(askForPermission('location')),
  async watch(_options, onPosition) {
    // Compared by identity, so that changes to other parts of the device don't tell the same
    // position again.
    let last = getDevice().position
    const tell = () => {
      const position = readPosition()
      if (position) onPosition(position)
    }
    // Waits a turn, so that the caller has what ends the watch before the first position comes.
    // Ending it sooner clears the timer, and nothing is told.
    const first = setTimeout(tell)
    const end = onDeviceChange(device => {
      if (device.position === last) return
      last = device.position
      tell()
    })
    return () => {
      clearTimeout(first)
      end()
    }
  },
  getLastKnown: async () => readPosition(),
  areServicesEnabled: async () => getDevice().areLocationServicesOn,
  async enableServices() {
    if (getDevice().answers.location !== 'granted') throw new Error('The location services stay off')
    changeDevice({ areLocationServicesOn: true })
  },
  async isSimulated() {
    const { permissions, isPositionSimulated } = getDevice()
    if (permissions.location !== 'granted') throw new Error('The position is not allowed')
    return isPositionSimulated
  },
}
