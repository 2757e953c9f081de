import type { SecureStorage, SecureStorageOptions } from './types'

export interface EncryptedItem {
  iv: Uint8Array<ArrayBuffer>
  text: ArrayBuffer
}

export interface EncryptedDatabase {
  /** Keeps the given key unless there is one already; answers the one that is kept. */
  keepKey(candidate: CryptoKey): Promise<CryptoKey>
  readKey(): Promise<CryptoKey | undefined>
  readItem(id: string): Promise<EncryptedItem | undefined>
  writeItem(id: string, item: EncryptedItem): Promise<void>
  deleteItem(id: string): Promise<void>
}

const AES = 'AES-GCM'

/**
 * A keychain for browsers, which have none. The values are encrypted with a key that the page can use but never
 * read, so neither a copy of the stored data nor a look into the browser's storage gives a password away.
 */
export function createEncryptedStorage(database: EncryptedDatabase): SecureStorage {
  let key: Promise<CryptoKey> | undefined

  const openKey = async () => {
    const kept = await database.readKey()
    if (kept) return kept
    return database.keepKey(
      await crypto.subtle.generateKey({ name: AES, length: 256 }, false, ['encrypt', 'decrypt']),
    )
  }

  const getKey = () => {
    key ??= openKey().catch(error => {
      key = undefined // the next call tries again
      throw error
    })
    return key
  }

  const toId = (name: string, { service = '' }: SecureStorageOptions = {}) => {
    if (!/^[\w.-]+$/.test(name)) throw new Error(`Invalid key: ${name}`) // as a phone's keychain says
    return `${service}/${name}`
  }

  return {
    async getItem(name, options) {
      const item = await database.readItem(toId(name, options))
      if (!item) return null
      return new TextDecoder().decode(
        await crypto.subtle.decrypt({ name: AES, iv: item.iv }, await getKey(), item.text),
      )
    },
    async setItem(name, value, options) {
      const iv = crypto.getRandomValues(new Uint8Array(12))
      const text = await crypto.subtle.encrypt(
        { name: AES, iv },
        await getKey(),
        new TextEncoder().encode(value),
      )
      await database.writeItem(toId(name, options), { iv, text })
    },
    deleteItem: async (name, options) => database.deleteItem(toId(name, options)),
  }
}
