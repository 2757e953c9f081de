/*
 * Merges the browser device's foreground flag and the page's visibility into one state, read
 * afresh whenever either source reports a change.
 */
import { getDevice, onDeviceChange } from '../device/browserDevice'
import { createEmitter } from '../emitter'
import type { AppState, AppStateName } from './types'

export type { AppStateName } from './types'

const read = (): AppStateName =>
  getDevice().isForeground && document.visibilityState === 'visible' ? 'active' : 'background'

const changes = createEmitter<AppStateName>()
let last = read()

function handleChange() {
  const state = read()
  // Either source may report without altering the merged result; listeners hear of real changes
  // only.
  if (state === last) return
  last = state
  changes.emit(state)
}

document.addEventListener('visibilitychange', handleChange)
onDeviceChange(handleChange)

export const appState: AppState = { getCurrent: read, onChange: changes.addListener }
