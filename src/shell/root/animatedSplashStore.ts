import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

class AnimatedSplashStore {
  /** Whether the screens behind the splash have what they need. Once they had, they have for the rest of the run. */
  ready = false
  /** Something stands in place of the screens that people have to read now: no start goes on below it. */
  hasNotice = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setReady() {
    this.ready = true
  }

  setHasNotice(hasNotice: boolean) {
    this.hasNotice = hasNotice
  }
}

export const animatedSplashStore = createSingleton(AnimatedSplashStore)
