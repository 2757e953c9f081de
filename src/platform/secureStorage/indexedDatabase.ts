import type { EncryptedDatabase, EncryptedItem } from './encryptedStorage'

const KEYS = 'keys'
const ITEMS = 'items'
const KEY_ID = 'storage'

const toPromise = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

let opened: Promise<IDBDatabase> | undefined

function open() {
  opened ??= new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('secure-storage', 1)
    request.onupgradeneeded = () => {
      request.result.createObjectStore(KEYS)
      request.result.createObjectStore(ITEMS)
    }
    request.onsuccess = () => {
      request.result.onclose = forget // the browser may close it, as when its data are cleared
      resolve(request.result)
    }
    request.onerror = () => reject(request.error)
  })
  opened.catch(forget)
  return opened
}

const forget = () => {
  opened = undefined
}

async function inStore<Result>(
  name: string,
  mode: IDBTransactionMode,
  run: (store: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  const transaction = (await open()).transaction(name, mode)
  const finished = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve()
    transaction.onabort = () => reject(transaction.error)
  })
  const request = run(transaction.objectStore(name))
  // Otherwise it stays open until this page has heard of the result. Safari keeps a page that was left, but stops it: what
  // that page has open locks the next one out for good.
  transaction.commit()
  const [result] = await Promise.all([toPromise(request), finished])
  return result
}

export const indexedDatabase: EncryptedDatabase = {
  readKey: () => inStore<CryptoKey | undefined>(KEYS, 'readonly', store => store.get(KEY_ID)),
  async keepKey(candidate) {
    try {
      await inStore(KEYS, 'readwrite', store => store.add(candidate, KEY_ID))
      return candidate
    } catch (error) {
      const kept = await indexedDatabase.readKey() // another tab was faster
      if (kept) return kept
      throw error
    }
  },
  readItem: id => inStore<EncryptedItem | undefined>(ITEMS, 'readonly', store => store.get(id)),
  writeItem: async (id, item) => {
    await inStore(ITEMS, 'readwrite', store => store.put(item, id))
  },
  deleteItem: id => inStore(ITEMS, 'readwrite', store => store.delete(id)),
}
