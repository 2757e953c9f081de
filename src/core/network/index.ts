import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

/**
 * Whether the platform can be reached: null until that is known. Written by the gate that watches the device's
 * connection and by the transport, which notices first when a request gets no answer.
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
