import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Whether the tab bar shows, for what is drawn above it. */
class NonTabScreenStore {
  bottomBarShown = true

  constructor() {
    makeAutoObservable(this)
  }

  get isBottomBarShown() {
    return this.bottomBarShown
  }

  setBottomBarShown(shown: boolean) {
    this.bottomBarShown = shown
  }
}

export const nonTabScreenStore = createSingleton(NonTabScreenStore)
