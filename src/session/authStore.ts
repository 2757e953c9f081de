import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'

class AuthStore {
  /**
   * Whether the next single sign-on may reuse the identity provider's browser session. After a sign-out it must
   * not, or nobody could choose another account.
   */
  cacheSocial = true

  constructor() {
    makeAutoObservable(this)
  }

  setCacheSocial(value: boolean) {
    this.cacheSocial = value
  }
}

export const authStore = createSingleton(AuthStore)
