/*
 * Holds one observable flag in a shared singleton; the setter changes it, and MobX observers
 * redraw with it.
 */
import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Whether the inbox has something unread. */
class HeaderStore {
  showBadge = false

  constructor() {
    makeAutoObservable(this)
  }

  setShowBadge(showBadge: boolean) {
    this.showBadge = showBadge
  }
}

export const headerStore = createSingleton(HeaderStore)
