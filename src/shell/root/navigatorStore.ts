import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** What the splash and stray addresses wait for. */
class NavigatorStore {
  /** The start-up has ended, and the installed version may be used. */
  appReady = false

  constructor() {
    makeAutoObservable(this)
  }

  setAppReady(appReady: boolean) {
    this.appReady = appReady
  }
}

export const navigatorStore = createSingleton(NavigatorStore)
