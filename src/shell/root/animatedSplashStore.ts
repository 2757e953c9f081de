import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

class AnimatedSplashStore {
  /** Whether the screens behind the splash have what they need. Once they had, they have for the rest of the run. */
  ready = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setReady() {
    this.ready = true
  }
}

export const animatedSplashStore = createSingleton(AnimatedSplashStore)
