import { getDevice, onDeviceChange } from '../device/browserDevice'
import { createEmitter } from '../emitter'
import type { Orientation, OrientationName } from './types'

export type { OrientationName } from './types'

let isLocked = false

/** How the device is held, not how wide the window is: a browser's window is nearly always wide. */
const read = (): OrientationName => (isLocked ? 'portrait' : getDevice().orientation)

const changes = createEmitter<OrientationName>()
let last = read()

function handleChange() {
  const orientation = read()
  if (orientation === last) return
  last = orientation
  changes.emit(orientation)
}

onDeviceChange(handleChange)

const setLocked = async (locked: boolean) => {
  isLocked = locked
  handleChange()
}

export const orientation: Orientation = {
  getCurrent: async () => read(),
  onChange: changes.addListener,
  lockToPortrait: () => setLocked(true),
  unlock: () => setLocked(false),
}
