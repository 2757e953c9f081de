import type { SecureStoreOptions } from 'expo-secure-store'

/** The keychain in memory, one namespace for each service. Every test that stores something gets it unasked. */
const items = new Map<string, string>()

function toId(key: string, { keychainService = '' }: SecureStoreOptions = {}) {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`) // the phone's keychain refuses it too
  return `${keychainService}/${key}`
}

export const AFTER_FIRST_UNLOCK = 0

export const getItemAsync = jest.fn(
  async (key: string, options?: SecureStoreOptions) => items.get(toId(key, options)) ?? null,
)

export const setItemAsync = jest.fn(async (key: string, value: string, options?: SecureStoreOptions) => {
  items.set(toId(key, options), value)
})

export const deleteItemAsync = jest.fn(async (key: string, options?: SecureStoreOptions) => {
  items.delete(toId(key, options))
})
