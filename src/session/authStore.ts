import { makeAutoObservable } from 'mobx'

import { createSingleton } from '@/core/state'
import { phoneStorage, setPhoneStorageItem } from '@/core/storage'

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
    setPhoneStorageItem(KEY, value)
  }
}

export const authStore = createSingleton(AuthStore)
