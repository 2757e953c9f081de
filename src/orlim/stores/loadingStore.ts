import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Whether something runs that the whole app has to wait for. */
class LoadingStore {
  loading = false
  /** How many times something like that has begun. */
  begun = 0

  constructor() {
    makeAutoObservable(this)
  }

  setLoading(loading: boolean) {
    if (loading) this.begun += 1
    this.loading = loading
  }
}

export const loadingStore = createSingleton(LoadingStore)
