import * as SecureStore from 'expo-secure-store'

import type { SecureStorage, SecureStorageOptions } from './types'

export type { SecureStorageOptions } from './types'

/** Readable from the first unlock after a restart on, so that what runs in the background finds its session. */
const toKeychainOptions = ({ service }: SecureStorageOptions = {}): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
  ...(service && { keychainService: service }),
})

/** In milliseconds. */
const PAUSES = [100, 400]

/**
 * From Android 12 on, the keystore may be busy for a moment, which can't be told from a value that nobody can decrypt any
 * more. Only reading tries again: a late write would bring back what was deleted meanwhile.
 */
const getItem: SecureStorage['getItem'] = async (key, options) => {
  const read = () => SecureStore.getItemAsync(key, toKeychainOptions(options))
  for (const pause of PAUSES) {
    try {
      return await read()
    } catch {
      await new Promise(resolve => setTimeout(resolve, pause))
    }
  }
  return read()
}

export const secureStorage: SecureStorage = {
  getItem,
  setItem: (key, value, options) => SecureStore.setItemAsync(key, value, toKeychainOptions(options)),
  deleteItem: (key, options) => SecureStore.deleteItemAsync(key, toKeychainOptions(options)),
}
