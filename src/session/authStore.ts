import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'
import { phoneStorage } from '@/core/storage'

const KEY = 'cache_social'

class AuthStore {
  /**
   * Whether the next single sign-on may reuse the identity provider's browser session. After a sign-out it must
   * not, or nobody could choose another account, and the next person would come in as the last one. Closing the app
   * changes nothing in that.
   */
  cacheSocial = phoneStorage.getBoolean(KEY) ?? true

  constructor() {
    makeAutoObservable(this)
  }

  setCacheSocial(value: boolean) {
    this.cacheSocial = value
    try {
      phoneStorage.set(KEY, value)
    } catch {
      // On a full phone it holds until the app is closed, and people can sign out all the same.
    }
  }
}

export const authStore = createSingleton(AuthStore)
