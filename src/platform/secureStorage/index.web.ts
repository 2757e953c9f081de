import { createEncryptedStorage } from './encryptedStorage'
import { indexedDatabase } from './indexedDatabase'
import type { SecureStorage } from './types'

export type { SecureStorageOptions } from './types'

export const secureStorage: SecureStorage = createEncryptedStorage(indexedDatabase)
