import { makeAutoObservable, observable, reaction } from 'mobx'

import { createSingleton } from '@/core/state'
import { appState } from '@/platform/appState'

import { networkErrorStore } from './networkErrorStore'

/**
 * What people are told of while the app can do nothing for them: one thing at a time. The app stays below as it is, and
 * what it has to say waits.
 */
class NoticeStore {
  /** Whether the platform says that it is down. */
  isDown = false
  /** Whether something lies over the app that needs no platform. */
  isMuted = false
  /**
   * Questions that the start has waited for so long that people are told. Each leaves with its answer; those of a start
   * that was overtaken leave with its screen.
   */
  readonly longWaits = observable.set<object>([], { deep: false })

  constructor() {
    makeAutoObservable(this, { longWaits: false })
  }

  setDown(isDown: boolean) {
    this.isDown = isDown
  }

  setMuted(isMuted: boolean) {
    this.isMuted = isMuted
  }

  /** Whether there is nobody to answer. A start of the app that has not ended begins anew afterwards. */
  get isPlatformGone() {
    return networkErrorStore().connected === false || this.isDown
  }

  get notice(): 'lostLine' | 'maintenance' | undefined {
    if (this.isMuted) return undefined
    if (networkErrorStore().connected === false) return 'lostLine'
    if (this.isDown) return 'maintenance'
    return this.longWaits.size > 0 ? 'lostLine' : undefined
  }
}

export const noticeStore = createSingleton(NoticeStore)

/**
 * Tells when no notice is left. If the last one ends while people look at another app, they hear of it when they come back,
 * and `isReturn` is true: whoever follows returns to the app has heard of this one already.
 */
export function onNoticeEnd(listener: (isReturn: boolean) => void): () => void {
  let isUntold = false
  const ends = [
    reaction(
      () => noticeStore().notice,
      notice => {
        isUntold = !notice && appState.getCurrent() !== 'active'
        if (!notice && !isUntold) listener(false)
      },
    ),
    appState.onChange(state => {
      if (state !== 'active' || !isUntold) return
      isUntold = false
      listener(true)
    }),
  ]
  return () => ends.forEach(end => end())
}
