import * as SecureStore from 'expo-secure-store'

import type { SecureStorage, SecureStorageOptions } from './types'

export type { SecureStorageOptions } from './types'

/** Readable from the first unlock after a restart on, so that what runs in the background finds its session. */
const toKeychainOptions = ({ service }: SecureStorageOptions = {}): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
  ...(service && { keychainService: service }),
})

export const secureStorage: SecureStorage = {
  getItem: (key, options) => SecureStore.getItemAsync(key, toKeychainOptions(options)),
  setItem: (key, value, options) => SecureStore.setItemAsync(key, value, toKeychainOptions(options)),
  deleteItem: (key, options) => SecureStore.deleteItemAsync(key, toKeychainOptions(options)),
}
