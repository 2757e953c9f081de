import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/** Whether something runs that the whole app has to wait for. */
class LoadingStore {
  loading = false

  constructor() {
    makeAutoObservable(this)
  }

  setLoading(loading: boolean) {
    this.loading = loading
  }
}

export const loadingStore = createSingleton(LoadingStore)
