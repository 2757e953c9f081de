import { getDevice, onDeviceChange } from '../device/browserDevice'
import { createOrientation } from './createOrientation'

/** A browser's window is nearly always wide. */
export const orientation = createOrientation({
  isUpright: () => getDevice().orientation === 'portrait',
  onTurn: onDeviceChange,
  lockToPortrait: async () => {},
  unlock: async () => {},
})
