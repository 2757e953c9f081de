import { openFastStore } from '@/platform/fastStore'

import { reportFailedWrite } from './primitives'

type FastStore = ReturnType<typeof openFastStore>

const store = openFastStore()
const storeOfPhone = openFastStore('phone')

/** The synchronous store: the saved GraphQL cache, and small flags that are read while a screen is built. */
export const fastStorage: Omit<FastStore, 'set'> = store

/** What is about the phone itself. It stays when `fastStorage` is cleared: at a sign-out, or for another company. */
export const phoneStorage: Omit<FastStore, 'set'> = storeOfPhone

/** A full phone refuses, and the store throws: nothing that people do may end there. */
const writeTo = (target: FastStore) => (key: string, value: boolean | string | number | ArrayBuffer) => {
  try {
    target.set(key, value)
  } catch (error) {
    reportFailedWrite(error, key)
  }
}

export const setFastStorageItem = writeTo(store)
export const setPhoneStorageItem = writeTo(storeOfPhone)

/**
 * The declared keys. The values only tell how a key is read: one that was never written is absent, whatever
 * stands here.
 */
const FastStorageItems = {
  'sampling_feature_flags.graphql_persistence': false,
  mock_location_detected: false,
  seen_swap_shifts_announcement: false,
  seen_performance_reviews_announcement: false,
  seen_new_calendar_announcement: false,
}

export type FastStorageKey = keyof typeof FastStorageItems

const isDeclared = (key: string): key is FastStorageKey => Object.hasOwn(FastStorageItems, key)

export function getFastStorageItem(key: FastStorageKey): boolean | undefined
export function getFastStorageItem(key: string): ArrayBuffer | undefined
export function getFastStorageItem(key: string) {
  const kind = isDeclared(key) ? typeof FastStorageItems[key] : 'bytes'
  switch (kind) {
    case 'boolean':
      return fastStorage.getBoolean(key)
    case 'string':
      return fastStorage.getString(key)
    case 'number':
      return fastStorage.getNumber(key)
    default:
      return fastStorage.getBuffer(key)
  }
}

export const fastStorageKeyExists = (key: string) => fastStorage.contains(key)
