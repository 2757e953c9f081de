import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** The last link as it came, for pages that read more out of it than a screen's parameters. */
class LinkingStore {
  path = ''

  constructor() {
    makeAutoObservable(this)
  }

  setPath(path: string) {
    this.path = path
  }

  reset() {
    this.path = ''
  }
}

export const linkingStore = createSingleton(LinkingStore, { emptiedForOthers: true })
