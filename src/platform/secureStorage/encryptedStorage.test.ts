/*
 * Runs the encrypted storage over a database held in memory and looks at it from both ends: what
 * its methods give back, and what lies in the database. Storages made over one database stand in
 * for tabs and restarts, since the kept key and the items are all they share.
 */
import { webcrypto } from 'node:crypto'

import { createEncryptedStorage, type EncryptedDatabase, type EncryptedItem } from './encryptedStorage'

beforeAll(() => void Object.defineProperty(globalThis, 'crypto', { value: webcrypto, configurable: true }))

/** What a browser's database does: it keeps the first key and hands everything back as it was. */
function createDatabase() {
  const items = new Map<string, EncryptedItem>()
  let key: CryptoKey | undefined
  const database: EncryptedDatabase = {
    readKey: async () => key,
    // The first candidate wins and later callers get that one back, so two storages that start
    // together end up encrypting with the same key.
    keepKey: async candidate => (key ??= candidate),
    readItem: async id => items.get(id),
    writeItem: async (id, item) => void items.set(id, item),
    deleteItem: async id => void items.delete(id),
  }
  return { database, items, getKey: () => key }
}

test('a value is read back in its namespace only, also by the next start and by another tab', async () => {
  const { database } = createDatabase()
  // Neither has a key yet, so the two writes below race to create one.
  const [storage, otherTab] = [createEncryptedStorage(database), createEncryptedStorage(database)]
  await Promise.all([
    storage.setItem('access_id', '7'),
    otherTab.setItem('access_id', '8', { service: 'demo' }),
  ])

  const afterRestart = createEncryptedStorage(database)
  expect(await afterRestart.getItem('access_id')).toBe('7')
  expect(await afterRestart.getItem('access_id', { service: 'demo' })).toBe('8')

  await afterRestart.deleteItem('access_id')
  expect(await storage.getItem('access_id')).toBeNull()
  expect(await storage.getItem('access_id', { service: 'demo' })).toBe('8')
})

test('a stored password can’t be read from what is stored', async () => {
  const { database, items, getKey } = createDatabase()
  await createEncryptedStorage(database).setItem('user_password', 'correct horse')

  const [item] = [...items.values()]
  expect(Buffer.from(item?.text ?? new ArrayBuffer(0)).toString('latin1')).not.toContain('horse')
  const key = getKey()
  if (!key) throw new Error('no key was kept')
  // The key was generated as not extractable, so even code that holds it can't get its bytes.
  await expect(webcrypto.subtle.exportKey('raw', key)).rejects.toThrow()
})
