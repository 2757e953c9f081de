import { createEmitter } from '../emitter'
import type { Orientation } from './types'

interface Device {
  /** How the whole device is held, not how wide the app's own window is. */
  isUpright: () => boolean
  onTurn: (listener: () => void) => unknown
  lockToPortrait: Orientation['lockToPortrait']
  unlock: Orientation['unlock']
}

/** Remembers the lock itself: from Android 16 on, tablets and unfolded phones ignore it, and turn all the same. */
export function createOrientation({ isUpright, onTurn, lockToPortrait, unlock }: Device): Orientation {
  let isLocked = false
  const changes = createEmitter()
  onTurn(() => changes.emit())
  const setLocked = (locked: boolean) => {
    isLocked = locked
    changes.emit()
    return locked ? lockToPortrait() : unlock()
  }
  return {
    isPortrait: () => isLocked || isUpright(),
    onChange: changes.addListener,
    lockToPortrait: () => setLocked(true),
    unlock: () => setLocked(false),
  }
}
