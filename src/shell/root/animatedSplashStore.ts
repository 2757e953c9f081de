import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Whether the screens behind the splash have what they need. Once they had, they have for the rest of the run. */
class AnimatedSplashStore {
  ready = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setReady() {
    this.ready = true
  }
}

export const animatedSplashStore = createSingleton(AnimatedSplashStore)
