import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** What the splash, stray addresses and pages with an address of their own wait for. */
class NavigatorStore {
  /** The start-up has ended, and the installed version may be used. */
  appReady = false
  /** Somebody is signed in, and everything that their screens rely on is there. */
  isSignedInReady = false

  constructor() {
    makeAutoObservable(this)
  }

  setAppReady(appReady: boolean) {
    this.appReady = appReady
  }

  setSignedInReady(isSignedInReady: boolean) {
    this.isSignedInReady = isSignedInReady
  }
}

export const navigatorStore = createSingleton(NavigatorStore)
