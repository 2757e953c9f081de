import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/**
 * Whether the platform can be reached: null until that is known. Only the notice over the app writes it, once it has asked
 * whether anything answers: a single request without an answer is no lost line.
 */
class NetworkErrorStore {
  connected: boolean | null = null

  constructor() {
    makeAutoObservable(this)
  }

  setConnected(connected: boolean) {
    this.connected = connected
  }
}

export const networkErrorStore = createSingleton(NetworkErrorStore)
