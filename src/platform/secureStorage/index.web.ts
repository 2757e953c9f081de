/*
 * Puts the encrypted storage on the browser's database and adds what a page has to say about
 * itself.
 */
import { createEncryptedStorage } from './encryptedStorage'
import { indexedDatabase } from './indexedDatabase'
import type { SecureStorage } from './types'

export type { SecureStorageOptions } from './types'

/**
 * Settled once, as the module loads.
 */
export const secureStorage: SecureStorage = {
  ...createEncryptedStorage(indexedDatabase),
  isShared: true,
  problem: window.isSecureContext
    ? undefined
    : 'At this address the browser can’t encrypt, so nobody can sign in. Open the app at localhost or by https.',
}
